using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Pantheon;

public interface IUIPantheonMainPanel : IUIPanel;

/// <summary>Stands in the league's tab until the player has the stars for it.</summary>
public interface IUIPantheonMainPanelInProgress : IUIPanel;

public interface IUIPantheonFTUEIntroPanel : IUIPanel;

public interface IUIPantheonLeaguesPanel : IUIPanel;

public interface IUIPantheonLeaguesTutorialPanel : IUIPanel;

public interface IUIPantheonLeaderboardsPanel : IUIPanel;

/// <summary>All hex cards that a match can offer.</summary>
public interface IUIPantheonHexCardsPanel : IUIPanel;

/// <summary>The armoury.</summary>
public interface IUIPantheonMetaPanel : IUIPanel;

/// <summary>Chooses the player's hero, who is also that of the chapters.</summary>
public interface IUIPantheonHeroSelectionPanel : IUIPanel;

/// <summary>Chooses both heroes of a friendly match, and starts it.</summary>
public interface IUIPantheonFriendlyHeroSelectionPanel : IUIPanel;

/// <param name="SelectionGameModeType">For a ranked match only the opponent can be chosen.</param>
public sealed record UIPantheonFriendlyHeroSelectionPanelData(EPantheonGameModeType SelectionGameModeType) : UIPanelData;

/// <summary>Says that no opponent could be found, for want of a server.</summary>
public interface IUIPantheonLostConnectionView : IUIPanel;

public interface IUIPantheonCardDetailsPanel : IUIPanel;

public sealed record UIPantheonCardDetailsPanelData : UIPanelData
{
    public ISkillCardDefinition SkillCardDefinition { get; set; }
    public IPantheonHeroSelectedCardSlotServiceItem? EquippedInSlot { get; set; }
    public Action<ISkillCardDefinition>? OnEquipRequested { get; set; }
    public Action? OnUnequipCompleted { get; set; }
    public bool IsCloseActionOnly { get; set; }
}

public interface IUIPantheonHeroSelectedCardsPanel : IUIPanel;

public sealed record UIPantheonHeroSelectedCardsPanelData : UIPanelData
{
    public IReadOnlyList<IPantheonHeroSelectedCardSlotServiceItem> AllCardSlotServiceItems { get; set; } = [];
    public IReadOnlyList<ISkillCardDefinition> AllHeroSkillCardDefinitions { get; set; } = [];
}

public interface IUIPantheonMatchmakingCountdownPanel : IUIPanel;

public sealed record UIPantheonMatchmakingCountdownPanelData : UIPanelData
{
    public Action? OnCountdownFinished { get; set; }
}

public interface IUIPantheonSeasonEndedPanel : IUIPanel;

public sealed record UIPantheonSeasonEndedPanelData(Action? OnClosed, string HighestLeagueName, int WonBattlesCount, int LeaguePosition,
    bool HasReward) : UIPanelData;

/// <summary>All troops, and the places in which they stand.</summary>
public interface IUIPantheonBarracksPanel : IUIPanel;

public sealed record UIPantheonBarracksPanelData : UIPanelData;

public interface IUIPantheonUnitDetailsPanel : IUIPanel;

/// <param name="NavigableUnits">The troops to which its arrows lead.</param>
public sealed record UIPantheonUnitDetailsPanelData(IPantheonUnitServiceItem UnitServiceItem,
    IReadOnlyList<IPantheonUnitServiceItem> NavigableUnits) : UIPanelData
{
    public IPantheonUnitServiceItem UnitServiceItem { get; set; } = UnitServiceItem;
}

/// <summary>The charms of a troop.</summary>
public interface IUIPantheonUnitModifiersPanel : IUIPanel;

public sealed record UIPantheonUnitModifiersPanelData : UIPanelData
{
    public IPantheonUnitServiceItem UnitServiceItem { get; set; }

    /// <summary>The slot to begin with. The panel sets it to -1, so that data used again begins with the first.</summary>
    public int SlotIndex { get; set; }

    public Action? OnClosed { get; set; }
}

public interface IUIPantheonUnitModifiersTutorialPanel : IUIPanel;

public sealed record UIPantheonUnitModifiersTutorialPanelData : UIPanelData
{
    public IPantheonUnitServiceItem? UnitServiceItem { get; set; }
}

/// <summary>Sells a charm, or names the league that brings it.</summary>
public interface IUIPantheonUnitModifiersBuyPopUp : IUIPanel;

public sealed record UIPantheonUnitModifiersBuyPopUpData : UIPanelData
{
    public IPantheonUnitModifierServiceItem ModifierServiceItem { get; set; }
    public int SlotLevel { get; set; }
    public bool IsLocked { get; set; }
    public string? LockedLeagueName { get; set; }
    public Action? OnPurchaseSuccess { get; set; }
    public Action? OnDiscarded { get; set; }
}

/// <summary>Puts a charm into a slot or takes it out.</summary>
public interface IUIPantheonUnitModifiersEquipPopUp : IUIPanel;

public sealed record UIPantheonUnitModifiersEquipPopUpData : UIPanelData
{
    public IPantheonUnitModifierServiceItem ModifierServiceItem { get; set; }
    public int SlotLevel { get; set; }
    public bool IsAlreadyEquipped { get; set; }
    public Action? OnEquipConfirmed { get; set; }
    public Action? OnUnequipConfirmed { get; set; }
    public Action? OnDiscarded { get; set; }
}

/// <summary>Opens a slot for charm keys.</summary>
public interface IUIPantheonUnitModifiersUnlockPopUp : IUIPanel;

public sealed record UIPantheonUnitModifiersUnlockPopUpData : UIPanelData
{
    public IPantheonUnitModifierSlotServiceItem SlotServiceItem { get; set; }
    public Action? OnUnlockSuccess { get; set; }
    public Action? OnDiscarded { get; set; }
}
