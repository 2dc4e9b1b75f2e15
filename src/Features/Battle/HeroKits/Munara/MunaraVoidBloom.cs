/*
 * Pays with orbs first and looks for a target afterwards. PerformAttack shows the flower at its
 * starting place and lets ConsumeOrbs send the orbs into it. Then it either throws the flower at a
 * target, where it bursts and hits the enemies in range, or, with no target left, shrinks it and
 * gives orbs back. One flower object serves every cast, so SpawnVoidBloom resets its place and
 * size, and HideBloom ends its tweens, also when OnAttackCleanup runs.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>By chance Munara spends orbs on a flower that bursts over the enemies, stunning and hurting them all.</summary>
public sealed class MunaraVoidBloom : UnitAttackAction
{
    const float MergeSeconds = 1;
    const float GrowDelay = 0.45f;
    const float GrowSeconds = 1;
    const float ResorbSeconds = 0.5f;
    const float ThrowSpeed = 5;
    const float SplashRadius = 10;
    const float PauseAfterBurst = 0.25f;
    const int MostStunTurns = 6;
    const float DegreesPerSecond = -60;

    MunaraOrbManager _orbManager;
    Template _stunEffectPrefab;
    string? _voidBloomSfx;
    string? _explosionSound;

    /// <summary>The flower, an inactive object of the template.</summary>
    Transform _voidBloom;

    string _voidBloomExplosion;
    string? _hitEffect;
    int _sortOrder;

    IAudioService _audio;
    DamageInstance.Factory _damage;
    Vector2 _voidBloomOriginPos;

    int Price => _orbManager.PriceOf(SA.MunaraVoidBloomCost);

    void Construct(IAudioService audio, DamageInstance.Factory damage) => (_audio, _damage) = (audio, damage);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // Remembered because the throw moves the flower away; each cast starts from here again.
        _voidBloomOriginPos = _voidBloom.LocalPosition * new Vector2(unit.Forward(), 1);
    }

    public override int GetSortOrder() => _sortOrder;

    /// <summary>
    /// The chance is cut to a whole number, so anything below 1 counts as none and nothing is
    /// rolled.
    /// </summary>
    public override bool CanUse() => (int)Unit.GetStat(SA.MunaraVoidBloomChance) is var chance and > 0
        && World.Random.RollChance(chance)
        && _orbManager.Orbs.Count >= Price
        && base.CanUse();

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.MunaraVoidBloomChance);
        // Comes before the merge because the orbs aim at the flower's position as they set out.
        SpawnVoidBloom();
        yield return _orbManager.ConsumeOrbs(Price, MergeSeconds, SpecialAttackType.VoidBloom, _voidBloom);

        _audio.PlaySfx(_voidBloomSfx);
        // Asked only now, as the enemies may have changed during the merge.
        yield return GetTarget() is { } target ? ThrowVoidBloom(target) : ResorbVoidBloom();
        yield return base.PerformAttack();
    }

    protected override void OnAttackCleanup() => HideBloom();

    protected override void OnUpdate()
    {
        if (_voidBloom.Object.ActiveInHierarchy) _voidBloom.LocalRotation += DegreesPerSecond * Clock.DeltaTime;
    }

    void SpawnVoidBloom()
    {
        (_voidBloom.LocalPosition, _voidBloom.LocalScale) = (_voidBloomOriginPos, Vector2.Zero);
        _voidBloom.Object.SetActive(true);
        _voidBloom.ScaleTo(1, GrowSeconds).Eased(Ease.EaseInOutQuart).After(GrowDelay);
    }

    IEnumerator ThrowVoidBloom(AttackableBehaviour target)
    {
        // With an attack of 200 and 50 percent, this is 200 * 150 / 100 = 300.
        var damage = Unit.GetAttack() * (100 + (int)Unit.GetStat(SA.MunaraVoidBloomDamagePercent)) / 100;
        var goal = target.Transform.Position + target.GetOffsetFromUnitBase();
        // The seconds follow from the distance: 10 away at a speed of 5 takes 2.
        yield return _voidBloom.MoveTo(goal, Vector2.Distance(_voidBloom.Position, goal) / ThrowSpeed).Eased(Ease.EaseInQuart);

        World.Effects.Play(_voidBloomExplosion, goal, Unit.Forward());
        _audio.PlaySfx(_explosionSound);
        HideBloom();
        DealSplashDamage(goal, damage);
        yield return Wait.Seconds(PauseAfterBurst);
    }

    // The turn waits for it, so that the orbs are back before a won wave is saved.
    IEnumerator ResorbVoidBloom()
    {
        // Growing takes 0.45 + 1 seconds and the merge only 1 + 0.15, so the flower is still
        // growing here and would work against the shrinking.
        _voidBloom.KillTweens();
        yield return _voidBloom.ScaleTo(0, ResorbSeconds).Eased(Ease.EaseInOutQuart);
        // SpawnOrbs cuts this to the room on the ring.
        _orbManager.SpawnOrbs(Price, spawnEffect: true);
    }

    void DealSplashDamage(Vector2 center, BigFloat damage)
    {
        Unit.FlashCards(SA.MunaraVoidBloomDamagePercent);
        var turns = (int)Unit.GetStat(SA.MunaraVoidBloomStunTurnAmount);
        var side = UnitBehaviour.GetOppositeUnitType(Unit.UnitType);
        foreach (var enemy in _attackablesContainer.GetUnitsInsideACircle(side, center, SplashRadius))
        {
            enemy.Afflict(_stunEffectPrefab, Owner, turns, MostStunTurns);
            var hit = _damage.Create(Owner, enemy, damage, DamageTags.NormalDamageTag);
            hit.ImpactEffect = _hitEffect;
            hit.ResolveDamage();
        }
    }

    void HideBloom()
    {
        _voidBloom.KillTweens();
        _voidBloom.Object.SetActive(false);
    }
}
