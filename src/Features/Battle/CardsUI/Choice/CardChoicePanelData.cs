using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>What a choice of cards knows of its battle or lane: every number and every change goes through these callbacks.</summary>
public abstract record CardChoicePanelData : UIPanelData
{
    public event Action? OnCloseRequested;

    public required IBattleWithSkillCards BattleService { get; init; }
    public required SkillSelectionData InitialSkillSelectionData { get; init; }
    public bool CanBuySkillForRewardedVideo { get; init; }

    public required Func<int> GetCurrentBalls { get; init; }
    public required Func<ISkillCardDefinition, bool> IsSkillAffordable { get; init; }

    /// <summary>Below 0 for a card that gives what the others cost.</summary>
    public required Func<ISkillCardDefinition, int> GetSkillPrice { get; init; }

    public required Func<ISkillCardDefinition, int> GetSkillActivationCount { get; init; }
    public required Func<bool> IsRerollAffordable { get; init; }
    public required Func<int> GetRerollCost { get; init; }

    /// <summary>Deals a new offer and charges for it, unless told that a video has paid.</summary>
    public required Func<bool, SkillSelectionData> RerollSkills { get; init; }

    /// <summary>Called once for each choice; with no cards when the player goes on without buying.</summary>
    public required Action<BuySkillsData> BuySkills { get; init; }

    public Action? OnClose { get; init; }
    public Action? OnOpen { get; init; }

    /// <summary>Closes the open panel without a choice.</summary>
    public void ClosePanel() => OnCloseRequested?.Invoke();
}
