/*
 * Puts the summoning of ents and roots before an ordinary projectile attack when _hasSummoned is
 * unset. PerformAttack waits for the summoning to end and only then shoots. The end of a wave or
 * sub-wave and a revive clear that flag, while _hasShownGrove is cleared only when a wave battle
 * starts, so a second summoning in one wave doesn't show the tree again.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Fenna's acorns. Before her first of a fight, and her first after a revive, she calls the ents and the roots.</summary>
public sealed class DruidProjectileAutoAttackBehaviour : UnitProjectileAutoAttack
{
    /// <summary>The old tree, which stands up behind her once a wave.</summary>
    string? _groveEffect;

    string? _groveSound;

    InGameEventsContainer _events;
    IAudioService _audio;
    bool _hasSummoned;
    bool _hasShownGrove;

    DruidTreeEntsController Ents => field ??= GetComponent<DruidTreeEntsController>()!;

    void Construct(InGameEventsContainer events, IAudioService audio) => (_events, _audio) = (events, audio);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // Bound here and not in OnEnabled, so a revive is heard even while this behaviour is
        // disabled.
        Owner.OnRevive += OnRevive;
    }

    protected override void OnEnabled()
    {
        _events.OnWaveOrSubWaveEnd += OnWaveEnd;
        _events.OnStartWaveBattle += OnWaveStart;
    }

    protected override void OnDisabled()
    {
        _events.OnWaveOrSubWaveEnd -= OnWaveEnd;
        _events.OnStartWaveBattle -= OnWaveStart;
    }

    protected override IEnumerator PerformAttack()
    {
        if (!_hasSummoned)
        {
            // Set before the first wait, so another attack that begins during the summoning
            // doesn't summon as well.
            _hasSummoned = true;
            Unit.Animation.PlayUntilAction(Unit.Animation.SpecialAttackAnimation);
            ShowGrove();
            yield return Ents.SpawnEntsAndCastRoots();
        }

        yield return base.PerformAttack();
    }

    void ShowGrove()
    {
        if (_hasShownGrove) return;
        _hasShownGrove = true;
        Owner.PlayEffect(_groveEffect);
        _audio.PlaySfx(_groveSound);
    }

    void OnWaveStart() => _hasShownGrove = false;

    void OnWaveEnd() => _hasSummoned = false;

    void OnRevive(AttackableBehaviour fenna)
    {
        // The ents that outlived her go first, since her next attack brings a full new set.
        Ents.DespawnAliveEnts();
        _hasSummoned = false;
    }
}
