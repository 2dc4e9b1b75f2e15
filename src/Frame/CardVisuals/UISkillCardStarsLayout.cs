using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Cards;

/// <summary>A row with a star for each time that a card can be picked in one battle.</summary>
public sealed class UISkillCardStarsLayout : Component
{
    readonly List<UISkillCardStar> _stars = [];

    Template _starPrefab;
    float _starSize = 44;

    /// <summary>Stars get smaller when the row would be wider than this.</summary>
    float _maxWidth = 240;

    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <param name="newCount">So many of the last stars are marked as just gained.</param>
    public void Show(int totalCount, int activeCount, int newCount = 0) =>
        _instantiator.AdjustUIItems(_stars, _starPrefab, Object, totalCount, (star, index) =>
        {
            star.GetComponent<Box>()!.Size = new Vector2(Math.Min(_starSize, _maxWidth / totalCount));
            star.Show(index < activeCount, totalCount - index <= newCount);
        });

    /// <summary>Lets a star that has just been reached drop into its place.</summary>
    public void Celebrate(int index)
    {
        if (_stars.ElementAtOrDefault(index) is { Object.ActiveSelf: true } star) star.Object.JLandInScale(0.45f, 3);
    }
}
