/*
 * Keeps the magazine filled. Each reload ends in BulletsLeft, which writes the stat, so whoever
 * watches that stat follows along. PerformAttack in the other half of the class calls
 * ReloadForTheTurn, while the rest hangs on events: kills, critical hits, revival, running and a
 * cleared level. Since the burst loop reads BulletsLeft before each further shot, bullets won
 * during a burst prolong it.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Cass;

// The magazine is two stats. It is filled in part at each turn, by kills and critical hits, and in full between fights.
public sealed partial class CowboyNewHeroSystemUnitProjectileAutoAttack
{
    const float PauseInMultiAttack = 0.5f;

    /// <summary>He reloads when this share of a run is behind him.</summary>
    const float ShareOfRun = 0.25f;

    UnitClip _reloadAnimation;
    UnitClip _reloadAnimationRunning;
    StringWithTranslation _reloadText = "battle.reload";
    string? _reloadEffect;
    string? _reloadSound;

    InGameEventsContainer _events;
    IAudioService _audio;

    /// <summary>
    /// The cast drops fractions: a stat of 6.8 gives 6 chambers.
    /// </summary>
    int MagazineSize => (int)Unit.GetStat(SA.CowboyAutoAttackMagazineSize);

    int BulletsLeft
    {
        get => (int)Unit.GetStat(SA.CowboyAutoAttackBulletsLeft);
        set => Unit.SetStat(SA.CowboyAutoAttackBulletsLeft, value);
    }

    void Construct(InGameEventsContainer events, IAudioService audio) => (_events, _audio) = (events, audio);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // The first fill shows no text and plays no sound or clip.
        ReloadToFull();
        // A smaller magazine is handled too: filling to the new size also takes away the bullets
        // above it.
        unit.WatchStat(SA.CowboyAutoAttackMagazineSize, _ => ReloadStanding());
        unit.OnPlayRunAnimation += (duration, isMoving) => StartRoutine(StartWalkingCoroutine(duration, isMoving));
        unit.OnProjectileHit += ProcessReloadOnCrit;
        Owner.OnRevive += _ => ReloadStanding();
        Owner.OnTargetKilled += OnTargetKilled;
    }

    /// <summary>
    /// The size is the ceiling: 5 bullets plus 3 in a magazine of 6 make 6.
    /// </summary>
    public void Reload(int bulletsToReload) => BulletsLeft = Math.Min(BulletsLeft + bulletsToReload, MagazineSize);

    public void ReloadToFull() => BulletsLeft = MagazineSize;

    protected override void OnEnabled() => _events.OnLevelCleared += ReloadStanding;

    protected override void OnDisabled() => _events.OnLevelCleared -= ReloadStanding;

    IEnumerator ReloadForTheTurn()
    {
        if (Unit.IsExecutingMultiAttack()) yield return Wait.Seconds(PauseInMultiAttack);

        ShowReloadTextAndPlaySFX();
        Reload((int)Unit.GetStat(SA.CowboyAutoAttackBulletsReloadCount));
        Unit.FlashCards(SA.CowboyAutoAttackBulletsReloadCount);
        // Rolled after the partial reload; a success fills whatever that left empty.
        if (World.Random.RollPercent(Unit.GetStat(SA.CowboyAutoAttackBulletsFullReloadChance)))
        {
            ReloadToFull();
            Unit.FlashCards(SA.CowboyAutoAttackBulletsFullReloadChance);
        }

        yield return PlayReload(_reloadAnimation, isRunning: false);
    }

    void ReloadStanding()
    {
        ReloadToFull();
        ShowReloadTextAndPlaySFX();
        StartRoutine(PlayReload(_reloadAnimation, isRunning: false));
    }

    IEnumerator StartWalkingCoroutine(float duration, bool isMoving)
    {
        yield return Wait.Seconds(duration * ShareOfRun);
        // Checked after the wait, so that a magazine filled in the meantime, or never used, brings
        // no text, sound or clip.
        if (BulletsLeft >= MagazineSize) yield break;

        ReloadToFull();
        ShowReloadTextAndPlaySFX();
        yield return PlayReload(isMoving ? _reloadAnimationRunning : _reloadAnimation, isMoving);
    }

    IEnumerator PlayReload(UnitClip clip, bool isRunning)
    {
        // With no yield in this method, the effect plays at the moment of the call, and the
        // returned routine covers just the clip.
        Owner.PlayEffect(_reloadEffect);
        return isRunning ? Unit.Animation.PlayToRun(clip) : Unit.Animation.PlayToIdle(clip);
    }

    void OnTargetKilled(AttackableBehaviour target)
    {
        ReloadBy(SA.CowboyAutoAttackBulletsReloadOnKill);
        // The stat works as a switch: any value above zero fills the magazine, whatever the count
        // per kill added.
        if (Unit.GetStat(SA.CowboyReloadFullMagazineOnTargetKill) <= 0) return;

        ShowReloadTextAndPlaySFX();
        ReloadToFull();
    }

    // Once a bullet, however many it bounces on to.
    void ProcessReloadOnCrit(AutoAttackProjectileBehaviour bullet)
    {
        // TargetsHitCount is 1 only at the bullet's first hit, so a critical hit after a bounce
        // earns nothing.
        if (bullet is { TargetsHitCount: 1, DamageInstance: { IsCrit: true, IsMissed: false } })
            ReloadBy(SA.CowboyAutoAttackBulletsReloadOnCrit);
    }

    void ReloadBy(StatAttribute bullets)
    {
        // The fraction is dropped before the test, so 0.9 counts as 0 and leaves without text or
        // sound.
        if ((int)Unit.GetStat(bullets) is not (var count and >= 1)) return;

        Reload(count);
        ShowReloadTextAndPlaySFX();
        Unit.FlashCards(bullets);
    }

    void ShowReloadTextAndPlaySFX()
    {
        // Between fights he reloads as he runs.
        Unit.ShowUnitEventText(_reloadText, isCarriedAlong: true);
        _audio.PlaySfx(_reloadSound);
    }
}
