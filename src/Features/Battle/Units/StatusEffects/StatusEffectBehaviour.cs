using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.Units;

/// <summary>In which phase of its carrier's turn an effect loses a stack.</summary>
public enum EffectReduceDurationType
{
    BeforeTurn,
    AfterTurn,

    /// <summary>Only when its own or other code says so.</summary>
    FromScript,
}

public enum EffectPolarity
{
    Positive,
    Negative,
}

/// <summary>A state on a unit, with stacks that run out. It lives on an object of its own under its carrier.</summary>
public class StatusEffectBehaviour : Component
{
    /// <summary>The kind's name: effects of one kind stack onto or refresh each other and share a resistance.</summary>
    public string EffectType = "";

    public EffectReduceDurationType effectReduceDurationType;
    public EffectPolarity effectPolarity = EffectPolarity.Negative;

    /// <summary>The drawing in the carrier's status row.</summary>
    public string? Icon;

    /// <summary>The effect shown on the carrier when this is applied and whenever it acts.</summary>
    public string? ApplyEffect;

    /// <summary>The sound when this is applied.</summary>
    public string? ApplySound;

    /// <summary>The effect shown on the carrier for as long as this lasts.</summary>
    public string? Effect;

    /// <summary>The effect shown on the carrier when this ends.</summary>
    public string? EndEffect;

    /// <summary>Off for an icon whose stacks mean nothing to the player.</summary>
    public bool ShowsNumber = true;

    /// <summary>Another application adds its stacks instead of replacing them.</summary>
    public bool IsStackable;

    public int MaxStackCount = 999;

    /// <summary>Ends with the subwave.</summary>
    public bool ClearAfterSubwave;

    /// <summary>Every application makes an effect of its own.</summary>
    public bool MultipleInstancesAllowed;

    protected StatusEffectParameters effectParameters;
    protected UnitEffectsBehaviour _unitEffects;
    protected DamageTagsDefinitionsProvider _damageTags;
    protected InGameEventsContainer _inGameEventsContainer;
    protected IAudioService _audioService;

    Effect? _lastingEffect;

    public event Action<StatusEffectBehaviour> OnEffectRemoved = delegate { };

    /// <summary>Who applied it; that unit may be long gone, but its stats stay readable.</summary>
    public AttackableBehaviour? Source { get; private set; }

    /// <summary>Who carries it.</summary>
    public AttackableBehaviour Target { get; private set; }

    public HUDStatusEffectBehaviour? HUD { get; private set; }

    public virtual int StackCount { get; set; }

    public bool WavePermanentEffect { get; private set; }

    public bool IsStopped { get; private set; }

    /// <summary>The source of the stat modifiers that the effect adds; all effects from one template share it.</summary>
    public string modifierSourceID => Object.Name;

    protected UnitBehaviour TargetUnit => _unitEffects.Unit;

    bool IsNumberShown => ShowsNumber && GetHUDValue() > 1;

    void Construct(DamageTagsDefinitionsProvider tags, InGameEventsContainer events, IAudioService audio)
    {
        _damageTags = tags;
        _inGameEventsContainer = events;
        _audioService = audio;
    }

    public virtual void Initialize(UnitEffectsBehaviour unitEffects, StatusEffectParameters parameters, AttackableBehaviour? sourceUnit)
    {
        effectParameters = parameters;
        _unitEffects = unitEffects;
        Source = sourceUnit;
        Target = unitEffects.GetAttackable();
        StackCount = parameters.StackCount;
        WavePermanentEffect = parameters.WavePermanentEffect;
        if (parameters.MaxStacks > 0) MaxStackCount = parameters.MaxStacks;
    }

    public virtual int GetMaxStackCount() => MaxStackCount;

    public virtual float GetHUDValue() => StackCount;

    public virtual void OnApplied()
    {
        HUD = _unitEffects.CreateHUD();
        HUD?.Initialize(Icon, GetHUDValue(), effectPolarity, IsNumberShown);
        _audioService.PlaySfx(ApplySound);
        PlayEffect(ApplyEffect);
        _lastingEffect = PlayEffect(Effect);
    }

    public virtual void AddStack(StatusEffectParameters addStackEffectParameters)
    {
        effectParameters = addStackEffectParameters;
        StackCount = Math.Min(StackCount + addStackEffectParameters.StackCount, GetMaxStackCount());
        NotifyStacksChanged();
    }

    public virtual void ReapplyEffectParameters(StatusEffectParameters parameters)
    {
        effectParameters = parameters;
        OnReapplied();
        if (!IsStopped) UpdateHUDValue();
    }

    public virtual void ReduceTurnDuration()
    {
        if (WavePermanentEffect) return;

        StackCount--;
        if (StackCount <= 0) StopEffect();
        else NotifyStacksChanged();
    }

    /// <summary>What the effect does in each of its carrier's turns; the turn waits for it.</summary>
    public virtual IEnumerator PerformTurnEffect()
    {
        yield break;
    }

    public void UpdateHUDValue() => HUD?.ChangeValue(GetHUDValue(), IsNumberShown);

    /// <summary>Ends the effect; ending it again does nothing.</summary>
    public void StopEffect()
    {
        if (IsStopped) return;

        IsStopped = true;
        _unitEffects.RemoveEffectFromList(this);
        _lastingEffect?.Stop();
        if (EndEffect != null && TargetUnit.IsActiveAndEnabled) PlayEffect(EndEffect);
        HUD?.Object.Destroy();
        Object.Destroy();
        OnRemoved();
    }

    protected virtual void OnReapplied()
    {
        StackCount = effectParameters.StackCount;
        if (effectParameters.MaxStacks > 0) MaxStackCount = effectParameters.MaxStacks;
    }

    protected virtual void OnStacksChanged()
    {
    }

    /// <summary>Undoes what <see cref="OnApplied"/> did; it also runs when the carrier is destroyed.</summary>
    protected virtual void OnRemoved() => OnEffectRemoved(this);

    protected override void OnDestroyed()
    {
        // Otherwise the listeners of an effect on a fallen enemy would stay on the battle's events for good.
        if (_unitEffects != null) StopEffect();
    }

    protected Effect? PlayEffect(string? recipe) => recipe == null ? null : World.Effects.Play(recipe, TargetUnit.Animation.Character);

    protected BigFloat SourceStat(StatAttribute attribute) => Source?.GetStat(attribute) ?? attribute.DefaultValue;

    void NotifyStacksChanged()
    {
        if (IsStopped) return;

        OnStacksChanged();
        UpdateHUDValue();
    }
}
