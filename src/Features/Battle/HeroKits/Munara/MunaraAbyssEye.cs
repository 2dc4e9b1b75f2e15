/*
 * Turns Munara's orbs into charges, and the charges into swallowed shots. A cast waits for the
 * orbs to merge and then raises the charge count. From then on each fitting shot that the
 * projectile container announces is bent towards the eye and takes one charge at once, while the
 * chance of healing is rolled only when the shot arrives. The count lives in a stat of the unit
 * and not in a field, so the cast, the listener and the display work from the same number.
 * Initialize must have run first, as it makes the subscriptions.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>By chance Munara spends orbs on an eye that swallows the shots aimed at her side, one for each charge.</summary>
public sealed class MunaraAbyssEye : UnitAttackAction
{
    /// <summary>The charges that it can hold beyond those of one cast.</summary>
    const int SpareCharges = 3;

    const int AbyssHealAmount = 10;
    const float MergeSeconds = 1;

    /// <summary>The eye keeps its size until the shot has reached it.</summary>
    const float SwallowSeconds = 1;

    MunaraOrbManager _orbManager;
    MunaraAbyssEyeDisplay _abyssEye;
    string? _abyssAbsorbSfx;
    string? _abyssHealSfx;
    string _particleAbsorbing;
    int _sortOrder;

    IAudioService _audio;
    ProjectilesContainer _projectiles;
    InGameEventsContainer _events;

    public int Charges => (int)Unit.GetStat(SA.MunaraAbyssEyeAbsorbCurrentAmount);
    public bool IsAbyssActive => Charges > 0;

    int ChargesPerCast => (int)Unit.GetStat(SA.MunaraAbyssEyeAbsorptionAmount);
    int MaxAbsorbCap => ChargesPerCast + SpareCharges;
    int Price => _orbManager.PriceOf(SA.MunaraAbyssEyeCost);

    void Construct(IAudioService audio, ProjectilesContainer projectiles, InGameEventsContainer events) =>
        (_audio, _projectiles, _events) = (audio, projectiles, events);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // Scales the place that is already there, so a second run would apply Forward() twice.
        _abyssEye.Transform.LocalPosition *= new Vector2(unit.Forward(), 1);
        _projectiles.OnProjectileRedirection += ListenAndAbsorb;
        Owner.OnDeath += _ => _abyssEye.Hide();

        // It is seen only in fights, so that it does not hang over the scene with which a chapter begins.
        _events.OnWaveOrSubWaveStart += ShowCharges;
        _events.OnWaveOrSubWaveEnd += _abyssEye.Hide;
    }

    public override int GetSortOrder() => _sortOrder;

    /// <summary>
    /// The roll is made anew at each call, so two calls in a row may differ; it comes after the orb
    /// check, so nothing is rolled while she cannot pay.
    /// </summary>
    public override bool CanUse() => Unit.GetStat(SA.MunaraAbyssEyeChance) is var chance && chance > 0
        && _orbManager.Orbs.Count >= Price
        && World.Random.RollChance(chance)
        && Charges < MaxAbsorbCap
        && base.CanUse();

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.MunaraAbyssEyeChance);
        Unit.FlashCards(SA.MunaraAbyssEyeAbsorptionAmount);
        yield return _orbManager.ConsumeOrbs(Price, MergeSeconds, SpecialAttackType.AbyssEye, _abyssEye.Transform);

        // The cap is three above one cast: at 2 charges per cast it is 5, so casting with 4 left
        // gives 5 and not 6.
        Unit.SetStat(SA.MunaraAbyssEyeAbsorbCurrentAmount, Math.Min(Charges + ChargesPerCast, MaxAbsorbCap));
        ShowCharges();
        yield return base.PerformAttack();
    }

    protected override void OnDestroyed()
    {
        _projectiles.OnProjectileRedirection -= ListenAndAbsorb;
        _events.OnWaveOrSubWaveStart -= ShowCharges;
        _events.OnWaveOrSubWaveEnd -= _abyssEye.Hide;
    }

    void ShowCharges()
    {
        if (!Owner.isDead) _abyssEye.Show(Charges, MaxAbsorbCap);
    }

    void ListenAndAbsorb(ProjectileBehaviour projectile)
    {
        if (!IsAbyssActive || Owner.isDead || projectile.IsRedirected || projectile.TargetType != Unit.UnitType) return;

        // A friend's healing shot is aimed at her side too.
        if (projectile.DamageInstance.Source?.UnitType == Unit.UnitType) return;

        projectile.Redirect(_abyssEye.Transform.Position);
        projectile.Absorbed += Absorbed;
        // Paid at the redirection and not on arrival, so that a second shot cannot use the same
        // charge meanwhile.
        Unit.SetStat(SA.MunaraAbyssEyeAbsorbCurrentAmount, Charges - 1);
        _audio.PlaySfx(_abyssAbsorbSfx);
        _abyssEye.ScaleAccordingToAbsorb(Charges, SwallowSeconds);
    }

    void Absorbed(ProjectileBehaviour projectile)
    {
        // The shot holds this handler until it is absorbed, which may be after the eye was
        // destroyed.
        if (IsDestroyed) return;
        HealByAbyss();
        _abyssEye.UpdateTextAmount(Charges, MaxAbsorbCap);
        World.Effects.Play(_particleAbsorbing, _abyssEye.Transform.Position);
    }

    void HealByAbyss()
    {
        _audio.PlaySfx(_abyssHealSfx);
        if (!World.Random.RollChance(Unit.GetStat(SA.MunaraAbyssHealChance))) return;
        Owner.HealPercent(AbyssHealAmount);
        Unit.FlashCards(SA.MunaraAbyssHealChance);
    }
}
