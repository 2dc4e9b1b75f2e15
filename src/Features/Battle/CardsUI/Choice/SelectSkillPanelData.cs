using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>All that the card choice knows of the battle: every number and every change goes through these callbacks.</summary>
public sealed class SelectSkillPanelData(
    IBattleWithSkillCards battleService,
    SkillSelectionData initialSkillSelectionData,
    bool canBuySkillForRewardedVideo,
    bool canRerollForRewardedVideo,
    bool isExtraSkillSelection,
    Func<int> getCurrentBalls,
    Func<ISkillCardDefinition, bool> isSkillAffordable,
    Func<ISkillCardDefinition, int> getSkillPrice,
    Func<ISkillCardDefinition, int> getSkillActivationCount,
    Func<bool> isRerollAffordable,
    Func<int> getRerollCost,
    Func<bool, SkillSelectionData> rerollSkills,
    Action<BuySkillsData> buySkills,
    Action? onClose,
    Action? onOpen,
    float chanceToGetSkillForFree,
    float chanceToPickAllSkillsWhenPickingOne) : UIPanelData
{
    public event Action? OnCloseRequested;

    public IBattleWithSkillCards BattleService => battleService;
    public SkillSelectionData InitialSkillSelectionData => initialSkillSelectionData;
    public bool CanBuySkillForRewardedVideo => canBuySkillForRewardedVideo;
    public bool CanRerollForRewardedVideo => canRerollForRewardedVideo;
    public bool IsExtraSkillSelection => isExtraSkillSelection;

    /// <summary>From 0 to 1.</summary>
    public float ChanceToGetSkillForFree => chanceToGetSkillForFree;

    /// <summary>From 0 to 1.</summary>
    public float ChanceToPickAllSkillsWhenPickingOne => chanceToPickAllSkillsWhenPickingOne;

    public Func<int> GetCurrentBalls => getCurrentBalls;
    public Func<ISkillCardDefinition, bool> IsSkillAffordable => isSkillAffordable;

    /// <summary>Below 0 for a card that gives balls.</summary>
    public Func<ISkillCardDefinition, int> GetSkillPrice => getSkillPrice;

    public Func<ISkillCardDefinition, int> GetSkillActivationCount => getSkillActivationCount;
    public Func<bool> IsRerollAffordable => isRerollAffordable;
    public Func<int> GetRerollCost => getRerollCost;

    /// <summary>Deals a new offer and charges for it, unless told that a video has paid.</summary>
    public Func<bool, SkillSelectionData> RerollSkills => rerollSkills;

    /// <summary>Called once for each choice; with no cards when the player goes on without buying.</summary>
    public Action<BuySkillsData> BuySkills => buySkills;

    public Action? OnClose => onClose;
    public Action? OnOpen => onOpen;

    /// <summary>Closes the open panel without a choice.</summary>
    public void ClosePanel() => OnCloseRequested?.Invoke();
}
