using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>All that the choice of cards knows of its lane: every number and every change goes through these callbacks.</summary>
public sealed class PantheonLaneSelectSkillPanelData : UIPanelData
{
    public event Action? OnCloseRequested;

    public required IBattleWithSkillCards BattleService { get; init; }
    public required SkillSelectionData InitialSkillSelectionData { get; init; }
    public bool CanBuySkillForRewardedVideo { get; init; }
    public required Func<int> GetCurrentBalls { get; init; }
    public required Func<ISkillCardDefinition, bool> IsSkillAffordable { get; init; }

    /// <summary>Below 0 for a card that gives energy.</summary>
    public required Func<ISkillCardDefinition, int> GetSkillPrice { get; init; }

    public required Func<ISkillCardDefinition, int> GetSkillActivationCount { get; init; }
    public required Func<bool> IsRerollAffordable { get; init; }
    public required Func<int> GetRerollCost { get; init; }

    /// <summary>Deals a new offer and charges for it, unless told that a video has paid.</summary>
    public required Func<bool, SkillSelectionData> RerollSkills { get; init; }

    /// <summary>Hears the choice before it is paid; none for saving up.</summary>
    public required Action<BuySkillsData?> CacheSelectedForPurchaseSkills { get; init; }

    public required Action<BuySkillsData> BuySkills { get; init; }
    public Action? OnClose { get; init; }
    public Action? OnOpen { get; init; }

    /// <summary>A choice that is only played out; without cards that side saves up. None lets a person choose.</summary>
    public BuySkillsData? PreselectedSkillsData { get; init; }

    /// <summary>Closes the open panel without a choice.</summary>
    public void ClosePanel() => OnCloseRequested?.Invoke();
}
