using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

/// <summary>A card of the league mode, which may change the stats of either side.</summary>
public class PantheonAttributeSkillCard : SkillBase
{
    public PantheonMetaStatsBonus PantheonMetaStatsBonus = new();

    /// <summary>The effect that plays on the hero when the card is picked; empty for none.</summary>
    public string BuffParticles = "buff";

    /// <summary>What the opponent's stats must be for the card to be offered.</summary>
    List<Precondition> _prerequisiteAttributesOnOpponent = [];

    public IReadOnlyList<Precondition> PrerequisiteAttributesOnOpponent => _prerequisiteAttributesOnOpponent;

    public override string GetBaseDescription(ILocalizationService localizationService, int starLevel) =>
        PantheonMetaStatsBonus.GenerateDescription(localizationService);
}

/// <summary>A league card that acts several times and costs its price for each.</summary>
public sealed class PantheonAttributeSkillCardWithVariablePrice : PantheonAttributeSkillCard
{
    /// <summary>The stat that says how often the card could act.</summary>
    public StatAttribute PriceMultiplierStatAttribute;

    public bool CheckPriceMultiplierOnOpponent;

    /// <summary>The stat that says how much can be paid.</summary>
    public StatAttribute PriceLimiterStatAttribute;

    public bool CheckPriceLimitOnOpponent;

    /// <summary>The opponent's stat that receives the number of actions bought.</summary>
    public StatAttribute? ActionsToApplyStatAttribute;
}
