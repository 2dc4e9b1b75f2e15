using Brimvale.Common.HexCards;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;

namespace Brimvale.Common.SkillCards;

/// <summary>How a hex card's widget lights up when the card acts.</summary>
public enum HexCardActivationVfxType { None = 0, Negative = 1, Neutral = 2, Positive = 3 }

public sealed class PerLaneActivationVfxType
{
    public PantheonLaneId LaneId;
    public HexCardActivationVfxType HexCardActivationVfxType;
}

/// <summary>A card of the league mode, which may change the stats of either side.</summary>
public class PantheonAttributeSkillCard : SkillBase
{
    public PantheonMetaStatsBonus PantheonMetaStatsBonus = new();

    /// <summary>The effect that plays on the hero when the card is picked; empty for none.</summary>
    public string BuffParticles = "buff";

    HexCardActivationVfxType _hexCardActivationVfxType;
    bool _usePerLaneActivationVfx;
    List<PerLaneActivationVfxType> _perLaneActivationVfxTypes = [];

    /// <summary>What the opponent's stats must be for the card to be offered.</summary>
    List<Precondition> _prerequisiteAttributesOnOpponent = [];

    /// <summary>Each of them loses a copy when this one is bought, and is not dealt in the next wave.</summary>
    List<string> _hexCardDefinitionIdsToExcludeIfPicked = [];

    /// <summary>Copies for both sides together.</summary>
    int _cardAmountInHexDeck = 1;

    bool _canBeInfluencedByDiscount = true;
    bool _displayInHexCardsPanelUI = true;
    bool _displayInBattleSkillsViewUI = true;

    /// <summary>All must hold for the opponent to like the card.</summary>
    List<PantheonAiPickingCondition?> _aiPickingConditions = [];

    /// <summary>Where the catalogue lists the card, if not under its own category.</summary>
    SkillCategory _uiCategoryOverride;

    HexCardAnimationDefinition _animationDefinition = new();

    public IReadOnlyList<Precondition> PrerequisiteAttributesOnOpponent => _prerequisiteAttributesOnOpponent;
    public IReadOnlyList<string> HexCardDefinitionIdsToExcludeIfPicked => _hexCardDefinitionIdsToExcludeIfPicked;
    public int CardAmountInHexDeck => _cardAmountInHexDeck;
    public bool CanBeInfluencedByDiscount => _canBeInfluencedByDiscount;
    public bool DisplayInHexCardsPanelUI => _displayInHexCardsPanelUI;
    public bool DisplayInBattleSkillsViewUI => _displayInBattleSkillsViewUI;
    public IReadOnlyList<PantheonAiPickingCondition?> AiPickingConditions => _aiPickingConditions;
    public HexCardAnimationDefinition AnimationDefinition => _animationDefinition;

    public SkillCategory GetUICategory() => _uiCategoryOverride == SkillCategory.None ? GetSkillCategory() : _uiCategoryOverride;

    public HexCardActivationVfxType GetHexCardActivationVfxType(PantheonLaneId laneId) =>
        _usePerLaneActivationVfx && _perLaneActivationVfxTypes.Find(own => own.LaneId == laneId) is { } own
            ? own.HexCardActivationVfxType
            : _hexCardActivationVfxType;

    public override string GetBaseDescription(ILocalizationService localizationService, int starLevel) =>
        PantheonMetaStatsBonus.GenerateDescription(localizationService, Color.White);

    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (_hexCardDefinitionIdsToExcludeIfPicked.Contains(Id)) throw new InvalidDataException("a card can't exclude itself");
    }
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
