/*
 * Mirrors the two magazine stats as a row of chambers. A change of size adds, hides and centres
 * chambers and then refreshes the bullets; a change of bullets only loads or empties them.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>The row of chambers over Cass's health bar.</summary>
public sealed class CowboyMagazineDisplay : UnitFeedback
{
    const float BetweenBullets = 0.05f;
    const float SwellSeconds = 0.5f;

    Template<CowboyChamber> _chamberPrefab;

    /// <summary>From one chamber to the next, in units.</summary>
    float _spacing = 0.22f;

    readonly List<CowboyChamber> _chambers = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    protected override void Listen()
    {
        Unit.WatchStat(SA.CowboyAutoAttackMagazineSize, OnMagazineSizeChanged);
        Unit.WatchStat(SA.CowboyAutoAttackBulletsLeft, OnBulletsLeftChanged);
        OnMagazineSizeChanged(Unit.GetStat(SA.CowboyAutoAttackMagazineSize));
    }

    void OnMagazineSizeChanged(BigFloat size)
    {
        var count = (int)size;
        while (_chambers.Count < count) _chambers.Add(_instantiator.Instantiate(_chamberPrefab, Object));
        foreach (var (index, chamber) in _chambers.Index())
        {
            // Chambers past the new size are hidden, not destroyed, and serve again when the
            // magazine grows.
            chamber.Object.SetActive(index < count);
            // Centres the row on zero: 6 chambers at 0.22 run from -0.55 to 0.55.
            chamber.Transform.LocalPosition = new Vector2((index - (count - 1) / 2f) * _spacing, 0);
        }

        // Finishes a running punch first, so that the new one starts from the resting scale.
        Transform.KillTweens(complete: true);
        Transform.PunchScale(new Vector2(0.2f), SwellSeconds, elasticity: 0);
        OnBulletsLeftChanged(Unit.GetStat(SA.CowboyAutoAttackBulletsLeft));
    }

    void OnBulletsLeftChanged(BigFloat bullets)
    {
        // Counts only the chambers loaded in this call: going from 2 bullets to 5 gives delays of
        // 0, 0.05 and 0.1.
        var filled = 0;
        foreach (var (index, chamber) in _chambers.Index())
        {
            if (index >= (int)bullets) chamber.Empty();
            else if (!chamber.IsLoaded) chamber.Load(delay: filled++ * BetweenBullets);
        }
    }
}
