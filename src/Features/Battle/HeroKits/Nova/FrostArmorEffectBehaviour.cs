using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>The charges of a frost armour, and what each of them adds.</summary>
public sealed class FrostArmorEffectParameters : StatChangeEffectParameters
{
    public FrostArmorEffectParameters(int stackCount, int maxStacks, StatModifier statModifier) : base(stackCount, statModifier) =>
        MaxStacks = maxStacks;
}

/// <summary>Plates of ice that raise a stat. Every hit breaks a charge off, and chills whoever dealt it.</summary>
public sealed class FrostArmorEffectBehaviour : StatChangeEffectBehaviour
{
    const float Shiver = 0.2f;

    /// <summary>The plates, shown for as long as it holds.</summary>
    string _platesEffect;

    Template _chillStatusEffectPrefab;
    float _startScale;
    float _scaleDuration;
    Ease _scaleEase;
    float _hitScaleDuration;

    Effect? _plates;

    BigFloat Strength => ((StatChangeEffectParameters)effectParameters).StatModifier.Value;

    public override void OnApplied()
    {
        // A resumed battle still has the bonus of the armour that this one stands for.
        if (Attribute != null) Target.StatsContainer.RemoveAllModifiersFromSource(Attribute, modifierSourceID);
        base.OnApplied();
        Target.OnAfterTakeDamage += OnAfterTakeDamage;
        WardRecord.Write(this, Strength);
        _plates = PlayEffect(_platesEffect);
        ScalePlates(_startScale, _scaleDuration, _scaleEase);
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Target.OnAfterTakeDamage -= OnAfterTakeDamage;
        WardRecord.Write(this);
        _plates?.Stop();
    }

    void OnAfterTakeDamage(DamageInstance hit)
    {
        ReduceTurnDuration();
        if (!IsStopped)
        {
            WardRecord.Write(this, Strength);
            ScalePlates(1 + Shiver, _hitScaleDuration, Ease.EaseOutElastic);
        }

        if (hit.Source != Target)
            hit.Source?.StatusEffects.AddStatusEffect(_chillStatusEffectPrefab, new StatusEffectParameters(1), Target);
    }

    void ScalePlates(float from, float seconds, Ease ease)
    {
        World.Tweens.Kill(this);
        _plates?.Scaled(from);
        World.Tweens.Between(from, 1, seconds, scale => _plates?.Scaled(scale)).Eased(ease).BoundTo(this);
    }
}
