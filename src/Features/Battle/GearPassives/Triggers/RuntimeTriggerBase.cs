using System.Diagnostics.CodeAnalysis;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Decides when a passive of gear acts. One whose parameters are missing or out of range never fires.</summary>
public abstract class RuntimeTriggerBase : IDisposable
{
    protected InGameEventsContainer _inGameEventsContainer;
    protected UnitBehaviour _unit;

    DamageTagsDefinitionsProvider _damageTagsProvider;
    RuntimeParamBag _runtimeParams = new(null);

    public event Action<TriggerFiredEventArgs>? Fired;

    protected static SGearEnhancementsStatsContainer Keys => SA.SGearEnhancementStats;

    /// <summary>Whatever is heard through it ends with the trigger.</summary>
    protected BattleListener Listen { get; private set; }

    protected AttackableBehaviour Self => _unit.GetAttackable();

    void Construct(InGameEventsContainer events, DamageTagsDefinitionsProvider tags) =>
        (_inGameEventsContainer, _damageTagsProvider) = (events, tags);

    public void SetRuntimeParams(List<SerializableMetaStatModifier> parameters) => _runtimeParams = new(parameters);

    public void SetUnit(UnitBehaviour unit)
    {
        (_unit, Listen) = (unit, new BattleListener(_inGameEventsContainer, unit));
        Initialize();
    }

    /// <summary>The effect is ready: the moment to report a condition that holds already.</summary>
    public virtual void Start()
    {
    }

    public void Dispose() => Listen?.Clear();

    /// <summary>Subscribes to the events that it watches.</summary>
    protected abstract void Initialize();

    protected bool TryGetModifier(StatAttribute key, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier) =>
        _runtimeParams.TryGetModifier(key, out modifier);

    protected bool TryGetModifierByIndex(int index, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier) =>
        _runtimeParams.TryGetModifierByIndex(index, out modifier);

    /// <summary>The value of the parameter with that key; zero when it is missing.</summary>
    protected float Value(StatAttribute key) => TryGetModifier(key, out var parameter) ? parameter.Value : 0;

    /// <summary>Whether that count is a multiple of the parameter that has the counter as its key.</summary>
    protected bool IsDue(StatAttribute counter, int count) => (int)Value(counter) is var every and >= 1 && count > 0 && count % every == 0;

    protected int Count(StatAttribute counter) => (int)_unit.GetStat(counter);

    protected bool IsOwnAttack(DamageInstance hit) => hit.IsDealtBy(_unit) && hit.ContainsDamageTag(_damageTagsProvider.NormalDamageTag);

    protected bool IsWound(DamageInstance hit) => hit.IsAimedAt(_unit) && !hit.IsMissed;

    /// <summary>Whether the other unit has the stat that the first parameter names.</summary>
    protected bool IsMarked(AttackableBehaviour other) =>
        TryGetModifierByIndex(0, out var marker) && other.Marker(marker.StatAttribute) > 0;

    /// <summary>Whether the attacker has the stat that the first parameter names, and at least its value.</summary>
    protected bool IsFromMarked(DamageInstance hit) => hit.DamageSource is { } attacker && IsMarked(attacker)
        && TryGetModifierByIndex(0, out var marker) && attacker.Marker(marker.StatAttribute) >= marker.Value;

    protected void Fire() => OnFired(TriggerFiredEventArgs.Empty);

    protected void Fire(object argument) => OnFired(new TriggerFiredEventArgs(argument));

    protected void FireIf(bool condition)
    {
        if (condition) Fire();
    }

    protected void FireIf(bool condition, object argument)
    {
        if (condition) Fire(argument);
    }

    void OnFired(TriggerFiredEventArgs args) => Fired?.Invoke(args);
}
