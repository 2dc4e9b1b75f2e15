using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>Holds a unit's status effects: applies, stacks, runs, shortens and clears them.</summary>
public sealed class UnitEffectsBehaviour : Component
{
    /// <summary>The row that shows the effects' icons.</summary>
    StatusRow? _effectsContainer;

    readonly List<StatusEffectBehaviour> _effects = [];
    readonly List<StatusEffectBehaviour> _selfAppliedThisTurn = [];
    readonly Dictionary<string, BigFloat> _resistances = [];
    readonly Dictionary<Template, StatusEffectBehaviour> _samples = [];
    IInstantiator _instantiator;
    InGameEventsContainer _events;

    /// <summary>This unit has applied an effect of that kind to that attackable.</summary>
    public event Action<string, AttackableBehaviour> OnEffectApplied = delegate { };

    public IReadOnlyList<StatusEffectBehaviour> Effects => _effects;

    public UnitBehaviour Unit { get; private set; }

    void Construct(IInstantiator instantiator, InGameEventsContainer events)
    {
        _instantiator = instantiator;
        _events = events;
    }

    protected override void OnCreated()
    {
        Unit = UnitBehaviour.Of(this);
        Unit.OnTurnEnded += _selfAppliedThisTurn.Clear;
    }

    protected override void OnEnabled() => _events.OnWaveOrSubWaveEnd += OnWaveEnd;

    protected override void OnDisabled() => _events.OnWaveOrSubWaveEnd -= OnWaveEnd;

    public AttackableBehaviour GetAttackable() => Unit.GetAttackable();

    public StatusEffectBehaviour? GetEffect(string effectType) => _effects.Find(effect => effect.EffectType == effectType);

    public void AddStatusEffect(StatusEffectPrefabWithParameters effect, AttackableBehaviour? source) =>
        AddStatusEffect(effect.Prefab, effect.Parameters, source);

    /// <summary>Creates, stacks or refreshes an effect; gives null when the unit is dead or resists.</summary>
    /// <param name="notifyApplied">Off for listeners of <see cref="OnEffectApplied"/> that would otherwise call themselves.</param>
    public StatusEffectBehaviour? AddStatusEffect(Template effectPrefab, StatusEffectParameters effectParameters,
        AttackableBehaviour? source, bool notifyApplied = true)
    {
        if (!AttackableBehaviour.IsAlive(GetAttackable())) return null;

        var kind = GetEffectType(effectPrefab);
        if (_resistances.TryGetValue(kind, out var resistance) && resistance > 0 && World.Random.Range(0f, 100f) < resistance) return null;

        var effect = GetEffect(kind);
        if (effect is null or { MultipleInstancesAllowed: true }) effect = Create(effectPrefab, effectParameters, source);
        else if (effect.IsStackable) effect.AddStack(effectParameters);
        else effect.ReapplyEffectParameters(effectParameters);

        if (notifyApplied) source?.StatusEffects.OnEffectApplied(kind, GetAttackable());
        return effect;
    }

    /// <summary>The kind of the effects that a template makes.</summary>
    public string GetEffectType(Template effectPrefab) => GetSample(effectPrefab).EffectType;

    /// <summary>Whether its stacks are turns of its carrier, the present one included.</summary>
    public bool WearsOffAfterTurns(Template effectPrefab) =>
        GetSample(effectPrefab).effectReduceDurationType == EffectReduceDurationType.AfterTurn;

    public bool Makes<T>(Template effectPrefab) where T : StatusEffectBehaviour => GetSample(effectPrefab) is T;

    /// <summary>The parameters for plain stacks of an effect; one that changes a stat changes it by 1.</summary>
    public StatusEffectParameters CreateParameters(Template effectPrefab, int stacks) => Makes<StatChangeEffectBehaviour>(effectPrefab)
        ? new StatChangeEffectParameters(stacks, new StatModifier(1, StatModType.Flat))
        : new StatusEffectParameters(stacks);

    public void RemoveEffect(StatusEffectBehaviour effect) => effect.StopEffect();

    public void RemoveEffect(string effectType) => GetEffect(effectType)?.StopEffect();

    public void RemoveAllEffects()
    {
        foreach (var effect in NewestFirst()) effect.StopEffect();
    }

    /// <summary>Adds to the chance, in percent, of shrugging off a kind of effect until the subwave ends.</summary>
    public void AddEffectResistance(string effectType, BigFloat value) =>
        _resistances[effectType] = _resistances.GetValueOrDefault(effectType) + value;

    public void SetEffectResistance(string effectType, BigFloat value) => _resistances[effectType] = value;

    /// <summary>Lets every effect act, newest first; those added meanwhile wait for the next turn.</summary>
    public IEnumerator ResolveTurnBasedEffects()
    {
        foreach (var effect in NewestFirst())
        {
            if (!effect.IsStopped) yield return effect.PerformTurnEffect();
        }
    }

    /// <summary>Takes a stack off the effects of that phase, but not off those that the unit has just given itself.</summary>
    public void ReduceTurnBasedEffectsDuration(EffectReduceDurationType type)
    {
        foreach (var effect in NewestFirst())
        {
            if (effect.effectReduceDurationType == type && !effect.IsStopped && !_selfAppliedThisTurn.Contains(effect))
                effect.ReduceTurnDuration();
        }
    }

    /// <summary>A new item at the end of the status row, or null for a unit that has no such row.</summary>
    public HUDStatusEffectBehaviour? CreateHUD() => _effectsContainer?.CreateItem();

    internal void RemoveEffectFromList(StatusEffectBehaviour effect) => _effects.Remove(effect);

    StatusEffectBehaviour Create(Template template, StatusEffectParameters parameters, AttackableBehaviour? source)
    {
        var effect = _instantiator.Instantiate<StatusEffectBehaviour>(template, Object);
        effect.Initialize(this, parameters, source);

        // Listed before anyone hears of it, so that a listener which applies the kind again stacks onto it.
        _effects.Add(effect);
        if (source == GetAttackable()) _selfAppliedThisTurn.Add(effect);
        effect.OnApplied();
        if (effect is { effectPolarity: EffectPolarity.Positive, HUD: { } item }) item.Object.SiblingIndex = 0;
        return effect;
    }

    // An effect that was never applied, only to read what its template says.
    StatusEffectBehaviour GetSample(Template effectPrefab)
    {
        if (_samples.TryGetValue(effectPrefab, out var effect)) return effect;

        var sample = _instantiator.Instantiate(effectPrefab, Object, activate: false);
        effect = sample.GetComponent<StatusEffectBehaviour>();
        sample.DestroyNow();
        return _samples[effectPrefab] = effect
            ?? throw new InvalidOperationException($"[AddStatusEffect] The template {effectPrefab} has no StatusEffectBehaviour.");
    }

    void OnWaveEnd()
    {
        foreach (var effect in NewestFirst())
        {
            if (effect.ClearAfterSubwave || effect.WavePermanentEffect) effect.StopEffect();
        }

        _resistances.Clear();
    }

    StatusEffectBehaviour[] NewestFirst() => _effects.Count == 0 ? [] : [.. Enumerable.Reverse(_effects)];
}
