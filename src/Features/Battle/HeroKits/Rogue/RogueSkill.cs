/*
 * Base for skills that go off by chance: a subclass names its Chance stat, CanUse rolls it, and
 * CreateHit builds damage from a percentage stat and Rogue's attack.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>What Rogue's two tricks share. They are no attacks: nothing that counts or answers attacks hears of them.</summary>
public abstract class RogueSkill : UnitActionBehaviour, ISpawnPassiveIconOnUse
{
    protected const float PauseBeforeSkill = 0.3f;

    protected AttackablesContainer _attackables;
    protected IAudioService _audio;

    string? _icon;

    DamageInstance.Factory _damage;

    public UnitBehaviour IconSpawnerUnit => Unit;

    public string? PassiveSpawnIcon => _icon;

    protected abstract StatAttribute Chance { get; }

    protected List<AttackableBehaviour> Enemies => _attackables.GetOpposingAttackablesByType(Unit.UnitType);

    void Construct(AttackablesContainer attackables, IAudioService audio, DamageInstance.Factory damage)
    {
        _attackables = attackables;
        _audio = audio;
        _damage = damage;
    }

    /// <summary>
    /// Once the base check passes, each call rolls afresh, so asking twice in one turn gives two
    /// chances. The enemies are looked up last, after a successful roll.
    /// </summary>
    public override bool CanUse() => base.CanUse() && World.Random.RollChance(Unit.GetStat(Chance)) && Enemies.Count > 0;

    /// <summary>
    /// The target may be null; the exclamation mark silences the compiler and checks nothing, so
    /// the factory receives the null.
    /// </summary>
    protected DamageInstance CreateHit(AttackableBehaviour? target, StatAttribute percent) =>
        _damage.Create(Owner, target!, Unit.AttackTimes(percent), DamageTags.SkillDamageTag);
}
