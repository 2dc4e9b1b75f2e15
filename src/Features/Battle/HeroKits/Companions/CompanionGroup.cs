using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Companions;

/// <summary>A hero's living companions of one kind. Enemies can hit them, but they act only when their hero's kit lets them.</summary>
public sealed partial class CompanionGroup
{
    const string PuffEffect = "appear";

    readonly UnitBehaviour _hero;
    readonly IReadOnlyList<Vector2> _places;
    readonly Template? _reviveMark;
    readonly List<UnitBehaviour> _units = [];

    /// <param name="places">Where they stand between fights, forward and up from the hero's feet.</param>
    /// <param name="reviveMark">The status effect whose stacks say how often one of them gets up again.</param>
    public CompanionGroup(UnitBehaviour hero, IReadOnlyList<Vector2> places, Template? reviveMark = null)
    {
        (_hero, _places, _reviveMark) = (hero, places, reviveMark);
        hero.OnUnitDestroyed += () => _units.ForEach(unit => unit.Object.Destroy());
    }

    /// <summary>One has died and left the list; its status effects can still be read.</summary>
    public event Action<UnitBehaviour> OnFallen = delegate { };

    /// <summary>In the order in which they came. It is the live list: whoever kills or summons must walk a copy.</summary>
    public IReadOnlyList<UnitBehaviour> Units => _units;

    public int Count => _units.Count;

    public List<AttackableBehaviour> GetAttackables() => _units.ConvertAll(unit => unit.GetAttackable());

    /// <summary>A new one, on the given place or the first free one. When all are taken, it shares the first.</summary>
    public UnitBehaviour Summon(UnitDefinition definition, int? place = null)
    {
        if (!definition.TryGetUnitPrefab(out var template)) throw new InvalidOperationException($"{definition.Id} has no template.");

        var unit = _hero.UnitSpawner.SpawnUnit(template, definition, _hero.UnitType, setInUnitsContainer: false);
        unit.SpawnPointIndex = place ?? GetNextAvailableSpawnPointIndex();
        unit.SpawnPointPosition = _hero.SpawnPointPositionUninfluenced + GetOffset(unit);
        unit.Transform.Position = _hero.Transform.Position + GetOffset(unit);
        _units.Add(unit);

        var attackable = unit.GetAttackable();
        attackable.CountsAsEnemyKill = false;
        attackable.OnHealthChanged += Save;
        attackable.OnDeath += _ => Bury(unit);
        return unit;
    }

    public int GetNextAvailableSpawnPointIndex() =>
        Enumerable.Range(0, _places.Count).FirstOrDefault(index => !_units.Exists(unit => unit.SpawnPointIndex == index));

    /// <summary>From the hero's feet to the companion's place.</summary>
    public Vector2 GetOffset(UnitBehaviour unit) => _places[unit.SpawnPointIndex % _places.Count] * new Vector2(_hero.Forward(), 1);

    public void SetStat(StatAttribute attribute, BigFloat value)
    {
        foreach (var unit in _units) unit.SetStat(attribute, value);
        Save();
    }

    public void AddReviveMarks(UnitBehaviour unit, int count)
    {
        if (count < 1 || _reviveMark == null) return;
        unit.UnitEffectsBehaviour.AddStatusEffect(_reviveMark, new StatusEffectParameters(count), _hero.GetAttackable());
        Save();
    }

    public int CountReviveMarks(UnitBehaviour unit) => _reviveMark == null
        ? 0
        : unit.UnitEffectsBehaviour.GetEffect(_hero.UnitEffectsBehaviour.GetEffectType(_reviveMark))?.StackCount ?? 0;

    /// <summary>Lets them act one after another, the newest first.</summary>
    public IEnumerator TakeTurns(Func<UnitBehaviour, IEnumerator> turn)
    {
        foreach (var unit in Enumerable.Reverse(_units).ToArray())
        {
            if (AttackableBehaviour.IsAlive(unit.GetAttackable())) yield return turn(unit);
        }
    }

    public void SetVisible(bool visible)
    {
        foreach (var unit in _units.FindAll(unit => unit.Object.ActiveInHierarchy != visible))
        {
            unit.Object.SetActive(visible);
            unit.World.Effects.Play(PuffEffect, unit.Transform.Position);
        }
    }

    /// <summary>Lets a companion go up in its puff without lying down first, because another takes its place.</summary>
    public static void Dissolve(UnitBehaviour unit)
    {
        unit.GetAttackable().ForceDeathAnimation = false;
        unit.GetAttackable().Die(true);
    }

    void Bury(UnitBehaviour unit)
    {
        _units.Remove(unit);
        Save();
        OnFallen(unit);
    }
}
