using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Gear;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>
/// What a passive of gear does when its trigger fires. It subscribes in <c>OnCreated</c>, and so hears an event before its trigger does.
/// Whatever it adds to its own unit under <see cref="SourceId"/> goes when it does.
/// </summary>
public abstract class SGearPassiveEffectBase : GearPassive
{
    const string ClassPrefix = "SGearEffect";
    const string SourcePrefix = "SGear_";

    /// <summary>How it shows that it has acted. Without one, an effect that changes stats chooses by the first of them.</summary>
    protected string? _cue;

    TriggerFactory _triggerFactory;
    AttackablesContainer _attackables;
    RuntimeTriggerBase? _trigger;
    TriggerFiredEventArgs? _currentTriggerEventArgs;
    RuntimeParamBag _runtimeEffectParams = new(null);

    /// <summary>Its place among the passives of its unit.</summary>
    public int Id { get; private set; }

    public string DefinitionId => GetDefinitionId(GetType());

    /// <summary>Its trigger has fired so often.</summary>
    public int FiredCount { get; private set; }

    protected static SGearEnhancementsStatsContainer Keys => SA.SGearEnhancementStats;

    /// <summary>The name of its modifiers and notes; those of a stack add "#" and a number.</summary>
    protected string SourceId { get; private set; } = "";

    /// <summary>Whether its modifiers and notes still hold in a resumed battle. Those that follow from a present state do not.</summary>
    protected virtual bool OutlastsResume => true;

    protected IReadOnlyList<SerializableMetaStatModifier> Parameters => _runtimeEffectParams.InOrder;

    /// <summary>The first parameter, which is the stat change of an effect that has just one.</summary>
    protected SerializableMetaStatModifier? FirstParameter => Parameters is [var first, ..] ? first : null;

    /// <summary>The hit that the trigger has passed, while <see cref="Execute"/> runs.</summary>
    protected DamageInstance? Hit => Argument<DamageInstance>();

    /// <summary>A copy of the list, which may be walked while they fall.</summary>
    protected List<AttackableBehaviour> Opponents =>
        _attackables.GetOpposingAttackablesByType(_unit.UnitType).FindAll(AttackableBehaviour.IsAlive);

    /// <summary>An effect's kind is the name of its class without the prefix.</summary>
    public static string GetDefinitionId(Type effect) => effect.Name.Replace(ClassPrefix, "", StringComparison.Ordinal);

    /// <summary>Whether any effect might have added a modifier of that source.</summary>
    public static bool IsSource(string source) => source.StartsWith(SourcePrefix, StringComparison.Ordinal);

    void Construct(TriggerFactory triggerFactory, AttackablesContainer attackables) =>
        (_triggerFactory, _attackables) = (triggerFactory, attackables);

    public void Initialize(int effectId) => (Id, SourceId) = (effectId, $"{SourcePrefix}{DefinitionId}:{effectId}");

    public void SetupTrigger(TriggerDefinition definition, List<SerializableMetaStatModifier> triggerParams)
    {
        _trigger = _triggerFactory.Create(definition, triggerParams);
        _trigger.SetUnit(_unit);
        _trigger.Fired += OnTriggerFired;
    }

    public void SetRuntimeEffectParams(List<SerializableMetaStatModifier> effectParams) => _runtimeEffectParams = new(effectParams);

    /// <summary>Lets a trigger report what holds already; to be called when the parameters are set.</summary>
    public void StartTrigger() => _trigger?.Start();

    public void StopTrigger()
    {
        _trigger?.Fired -= OnTriggerFired;
        _trigger?.Dispose();
        _trigger = null;
    }

    /// <summary>Whether a saved modifier is this effect's and still holds.</summary>
    public bool CarriesOn(string source) => OutlastsResume && Owns(source);

    protected abstract void Execute();

    protected override void OnDestroyed()
    {
        StopTrigger();
        base.OnDestroyed();
        if (SourceId != "") RemoveModifiers();
    }

    protected T? Argument<T>() => _currentTriggerEventArgs is { } args && args.TryGetArgumentByType<T>(out var found) ? found : default;

    protected bool TryGetModifier(StatAttribute key, [NotNullWhen(true)] out SerializableMetaStatModifier? modifier) =>
        _runtimeEffectParams.TryGetModifier(key, out modifier);

    /// <summary>The value of the parameter with that key; zero when it is missing.</summary>
    protected float Value(StatAttribute key) => TryGetModifier(key, out var parameter) ? parameter.Value : 0;

    protected int Rounded(StatAttribute key) => (int)MathF.Round(Value(key));

    /// <summary>The parameters but for those that only label a count.</summary>
    protected List<SerializableMetaStatModifier> ParametersExcept(params StatAttribute[] labels) =>
        [.. Parameters.Where(parameter => !labels.Contains(parameter.StatAttribute))];

    protected void AddModifier(SerializableMetaStatModifier change, float value) =>
        Stats.AddModifier(change.StatAttribute, value, change.Type, SourceId);

    /// <summary>The number of balls that a hit drops is raised to the value for good; any other stat gets a modifier.</summary>
    protected void ApplyChange(SerializableMetaStatModifier change, string source)
    {
        var stat = change.StatAttribute;
        if (stat != SA.XPOnHitAmount && stat != SA.XPOnGetHitAmount) Stats.AddModifier(stat, change.Value, change.Type, source);
        else if (_unit.GetStat(stat) < change.Value) _unit.SetStat(stat, change.Value);
    }

    /// <summary>Takes away all its modifiers, stacks and notes.</summary>
    protected void RemoveModifiers() => Stats.Forget(Owns);

    protected void ShowCue(AttackableBehaviour? victim = null)
    {
        if ((_cue ?? (FirstParameter is { } first ? GearCues.Of(first.StatAttribute) : null)) is { } cue) Feedback.Play(cue, victim);
    }

    bool Owns(string source) =>
        source.StartsWith(SourceId, StringComparison.Ordinal) && (source.Length == SourceId.Length || source[SourceId.Length] == '#');

    void OnTriggerFired(TriggerFiredEventArgs args)
    {
        // What an effect does may fire its own trigger again.
        var outer = _currentTriggerEventArgs;
        _currentTriggerEventArgs = args;
        FiredCount++;
        try
        {
            Execute();
        }
        catch (Exception failure)
        {
            Log.Error($"[SGear][Effect] {DefinitionId} failed (ID={Id}): {failure}");
        }
        finally
        {
            _currentTriggerEventArgs = outer;
        }
    }
}
