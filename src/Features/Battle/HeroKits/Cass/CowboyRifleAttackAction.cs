using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>By chance Cass shoulders his rifle. It kills the nearest enemy outright, unless that is a boss or a hero.</summary>
public sealed class CowboyRifleAttackAction : UnitBasicProjectileAttackAction, ISpawnPassiveIconOnUse
{
    /// <summary>Times his attack, for those who resist shares of their health.</summary>
    const float FactorAgainstResistance = 10;

    string? _icon;
    UnitClip _cowboyRifleAttackAnimation;
    float _damagePercentOfBossMaxHp = 25;

    /// <summary>Puts the rifle into his hands; it starts with the clip.</summary>
    string? _aimEffect;

    /// <summary>The sights that close on the target.</summary>
    string? _markEffect;

    /// <summary>The parts of his drawing that he puts away meanwhile.</summary>
    List<string> _revolvers = [];

    DamageInstance.Factory _damage;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    void Construct(DamageInstance.Factory damage) => _damage = damage;

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.CowboyRifleKillChance));

    protected override UnitClip GetAttackAnimation() => _cowboyRifleAttackAnimation;

    protected override IEnumerator ShootTarget(AttackableBehaviour target)
    {
        Unit.FlashCards(SA.CowboyRifleKillChance);
        Owner.PlayEffect(_aimEffect);
        target.PlayEffect(_markEffect);
        ShowRevolvers(false);
        yield return base.ShootTarget(target);
        while (Unit.Animation.IsPlaying(_cowboyRifleAttackAnimation.Name)) yield return null;
    }

    protected override void OnAttackCleanup() => ShowRevolvers(true);

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var damage = target.GetStat(SA.BossStats.HighDamageReduction) > 0 ? Unit.GetAttack() * FactorAgainstResistance
            : target.IsBoss || target.GetStat(SA.IsHero) > 0 ? target.GetMaxHealth() * _damagePercentOfBossMaxHp / 100
            : target.GetHealth() + 1;
        var hit = _damage.Create(Owner, target, damage, DamageTags.SkillDamageTag);
        (hit.CanCrit, hit.CanMiss, hit.CanBeBlocked, hit.CanBeReturned) = (false, false, false, false);
        hit.IgnoreArmorPercentage = 100;
        return hit;
    }

    void ShowRevolvers(bool areShown) => _revolvers.ForEach(part => Unit.Animation.Character.ShowPart(part, areShown));
}
