using System.Collections;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.FightPanel;

/// <summary>Shows in turn each hero who is still to be won without a purchase.</summary>
public sealed class UIHeroIconRandomizer : Component
{
    const float SecondsEach = 1.5f;

    Image heroImage;

    /// <summary>What is around the picture, hidden once every such hero is there.</summary>
    SceneObject? _thought;

    IHeroesService _heroes;
    Routine? _cycling;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    protected override void OnEnabled()
    {
        _cycling?.Stop();
        _cycling = StartRoutine(Cycle());
    }

    IEnumerator Cycle()
    {
        while (true)
        {
            var toWin = _heroes.GetHeroServiceItems().Where(hero => !hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars()).ToList();
            _thought?.SetActive(toWin.Count > 0);
            foreach (var hero in toWin)
            {
                heroImage.Sprite = hero.GetDefinition().GetPreviewIcon();
                yield return Wait.RealSeconds(SecondsEach);
            }
            yield return null;
        }
    }
}
