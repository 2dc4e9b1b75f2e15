using Brimvale.Common.Localization;

namespace Brimvale.Features.Battle.Units;

/// <summary>
/// One hit or heal on its way from a source to a target. Make it with <see cref="Factory"/>, fill it in, call
/// <see cref="ResolveDamage"/>, then read what became of it.
/// </summary>
public sealed partial class DamageInstance : IDamageInstanceStrategyOperations
{
    const float TextHeight = 2;

    readonly Factory _factory;

    DamageInstance(Factory factory) => _factory = factory;

    public List<DamageTagDefinition> DamageTags = [];

    /// <summary>Damage at or above zero, a heal below it.</summary>
    public BigFloat Damage;

    /// <summary>The share of the target's defence that is ignored, 0 to 100.</summary>
    public float IgnoreArmorPercentage;

    public float ExtraCritChance;
    public float ExtraCritDamage;

    /// <summary>Added to the share of the damage that heals the source; 1 is all of it.</summary>
    public float ExtraLifestealChance;

    public bool IsCrit;
    public bool IsMissed;
    public bool IsInstaKill;

    /// <summary>Makes the hit critical whatever the roll, provided it can be critical at all.</summary>
    public bool WillBeCrit;

    public bool CanCrit = true;
    public bool CanMiss = true;
    public bool CanBeBoosted = true;
    public bool CanBeBlocked = true;
    public bool CanBeReturned = true;
    public bool CanLifesteal = true;
    public bool CanGiveBalls = true;
    public bool CanInstantKill = true;
    public bool CanShareDamage = true;
    public bool CanBonusDamageToRooted = true;

    public bool ShouldShowDamageText = true;
    public bool IgnoreHitAnimation;
    public bool IgnoreHitSoundEffect;

    /// <summary>Whoever made this hit miss or do nothing did so by parrying: it is shown as a block, not as a dodge.</summary>
    public bool IsParried;

    /// <summary>A ward has swallowed this hit and shows that itself, in place of impact and parry.</summary>
    public bool IsAbsorbed;

    /// <summary>The colour of the number, unless the hit is critical.</summary>
    public Color DamageColor = BattleColors.Plain;

    /// <summary>The effect shown on the target in place of the usual one; empty for none.</summary>
    public string? ImpactEffect;

    /// <summary>The sound of the impact in place of the usual one.</summary>
    public string? ImpactSound;

    /// <summary>The factor by which <see cref="Raise"/> has made the hit stronger.</summary>
    public BigFloat Strength { get; private set; } = 1;

    public AttackableBehaviour? DamageSource;
    public AttackableBehaviour Target;

    /// <summary>The stats that the hit is computed from; the source's unless replaced after setting it.</summary>
    public RuntimeStatsContainer? SourceStatsContainer;

    public AttackableBehaviour? Source
    {
        get => DamageSource;
        set
        {
            DamageSource = value;
            SourceStatsContainer = value?.StatsContainer;
            Attack = value?.AttackInProgress ?? default;
        }
    }

    /// <summary>The attack that the hit belongs to: the source's latest, unless set for a hit that follows from an earlier one.</summary>
    public AttackNumber Attack { get; set; }

    /// <summary>The steps are over: changing the hit changes nothing any more.</summary>
    public bool IsResolved { get; private set; }

    DamageTagsDefinitionsProvider Tags => _factory.Tags;

    /// <summary>Makes this a plain change of health that no chance, boost or defence touches.</summary>
    public void InitChangeHealthPreset()
    {
        CanInstantKill = false;
        CanCrit = false;
        CanMiss = false;
        CanBeBoosted = false;
        CanBeBlocked = false;
        CanBeReturned = false;
        CanLifesteal = false;
    }

    /// <summary>A copy that shares this hit's tag list, to send one prepared hit to several targets.</summary>
    public DamageInstance CreateCopy() => (DamageInstance)MemberwiseClone();

    public bool ContainsDamageTag(DamageTagDefinition tag) => DamageTags.Contains(tag);

    public bool ContainsDamageTagWithoutDropBallsOnHit() => ContainsDamageTag(Tags.DamageWithoutDropBallsOnHit);

    /// <summary>Resolves the whole hit at once, with every hit that it causes; one aimed at nobody or at the dead is dropped.</summary>
    public void ResolveDamage()
    {
        if (!AttackableBehaviour.IsAlive(Target)) return;

        IsResolved = false;
        _factory.Events.OnBeforeDamageInstanceResolved(this);
        _factory.Strategy.ResolveDamageInstance(this);
        IsResolved = true;
        _factory.Events.OnAfterDamageInstanceResolved(this);
    }

    BigFloat SourceStat(StatAttribute attribute) => SourceStatsContainer?.GetStat(attribute).Value ?? attribute.DefaultValue;

    BigFloat TargetStat(StatAttribute attribute) => Target.GetStat(attribute);

    /// <summary>Lets the cards behind a unit's stat flash, to show that they just did something.</summary>
    void FlashCards(AttackableBehaviour? owner, StatAttribute attribute)
    {
        if (owner?.StatsContainer.GetStatDontCreate(attribute) is { } stat) _factory.DeckEffects.Trigger(stat);
    }

    void ShowText(StringWithTranslation text, float height, Color color) =>
        _factory.Texts.ShowText(_factory.Localization.GetTranslation(text), Target.Above(height), color, Target.GetUnitId());
}
