/*
 * Draws the count of shadows still to come, Left, as a row of hoods or as one large hood with a
 * number. SetShadowClonesIcons rebuilds the row for a new amount and fills it; TurnOffToggles then
 * takes one away and TurnOnAllToggles restores all. The three meet in Show, which sets Left and
 * the visuals together.
 */
using System.Globalization;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>Over Rogue's bar: a hood for each shadow, dimmed once it has risen; for many, one large hood with their number.</summary>
public sealed class RogueShadowCloneUI : Component
{
    const int MaxAmountOfClonesBeforeShowText = 4;
    const float PunchSeconds = 0.33f;

    Template<RogueShadowCloneIconBehaviour> _shadowCloneIcon;
    RogueShadowCloneIconBehaviour _shadowCloneIconSingleBig;
    Transform _singleBigShadowPortal;
    UnitNumber _shadowAmountText;

    /// <summary>From one small hood to the next, in units.</summary>
    float _spacing = 0.36f;

    readonly List<RogueShadowCloneIconBehaviour> _icons = [];
    IInstantiator _instantiator;
    int _amountOfShadowClones;

    /// <summary>The shadows that it shows as still to come.</summary>
    public int Left { get; private set; }

    /// <summary>
    /// Four shadows still get a hood each; from five on the number takes over and the row stays
    /// empty.
    /// </summary>
    bool ShowsNumber => _amountOfShadowClones > MaxAmountOfClonesBeforeShowText;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void SetShadowClonesIcons(int amount)
    {
        _amountOfShadowClones = amount;
        _icons.ForEach(icon => icon.Object.Destroy());
        _icons.Clear();
        _shadowCloneIconSingleBig.Object.SetActive(ShowsNumber);
        for (var i = 0; i < amount && !ShowsNumber; i++)
        {
            _icons.Add(_instantiator.Instantiate(_shadowCloneIcon, Object));
            // Centres the row on its parent: for four hoods the first stands at -1.5 * 0.36 =
            // -0.54 and the last at 0.54.
            _icons[i].Transform.LocalPosition = new Vector2((i - (amount - 1) / 2f) * _spacing, 0);
        }

        TurnOnAllToggles();
    }

    public void TurnOnAllToggles() => Show(_amountOfShadowClones);

    /// <summary>One more has risen.</summary>
    public void TurnOffToggles() => Show(Math.Max(Left - 1, 0));

    void Show(int left)
    {
        var hasChanged = left != Left;
        Left = left;
        // Hoods dim from the end of the row: with three of four left, index 3 goes dim.
        for (var i = 0; i < _icons.Count; i++) _icons[i].Toggle(i < left);
        if (!ShowsNumber) return;

        _shadowCloneIconSingleBig.Toggle(left > 0);
        _shadowAmountText.Text = left > 1 ? left.ToString(CultureInfo.InvariantCulture) : "";
        if (hasChanged) PunchScaleIconAndText();
    }

    void PunchScaleIconAndText()
    {
        foreach (var part in (Transform[])[_shadowAmountText.Transform, _singleBigShadowPortal])
        {
            // Completing a running punch first brings the part back to its resting scale;
            // otherwise the next punch would be measured from a swollen one.
            part.KillTweens(complete: true);
            part.PunchScale(part.LocalScale * 0.5f, PunchSeconds, vibrato: 3, elasticity: 0.3f);
        }
    }
}
