namespace Brimvale.Features.Battle.Units;

/// <summary>Poison with its side effects, all in percent.</summary>
public class PoisonStatusEffectParameters(int stackCount, BigFloat damage, params List<DamageTagDefinition> damageTags)
    : DamageStatusEffectParameters(stackCount, damage, damageTags)
{
    public float MovementSpeedReduction;
    public float CritChance;
    public float CritDamage;
    public float BlindChance;
    public float DamageReduction;

    public bool HasAnyFeature => MovementSpeedReduction > 0 || CritChance > 0 || BlindChance > 0 || DamageReduction > 0;
}

/// <summary>Poison whose numbers come with its parameters; with plain damage parameters it only hurts.</summary>
public class GenericPoisonEffectBehaviour : APoisonEffectBehaviour
{
    public PoisonStatusEffectParameters? PoisonParams => effectParameters as PoisonStatusEffectParameters;

    protected override string MovementSpeedReduceSource => "Generic Poison Movement Speed Reduce Source";
    protected override float MovementSpeedReduction => PoisonParams?.MovementSpeedReduction ?? 0;
    protected override float CritChance => PoisonParams?.CritChance ?? 0;
    protected override float CritDamage => PoisonParams?.CritDamage ?? 0;
    protected override float BlindChance => PoisonParams?.BlindChance ?? 0;
    protected override float DamageReduction => PoisonParams?.DamageReduction ?? 0;

    /// <summary>A weaker poison adds its stacks but keeps the stronger one's damage.</summary>
    public override void AddStack(StatusEffectParameters addStackEffectParameters)
    {
        if (addStackEffectParameters is PoisonStatusEffectParameters added && PoisonParams is { } present)
            added.Damage = BigFloat.Max(added.Damage, present.Damage);

        base.AddStack(addStackEffectParameters);
    }
}
