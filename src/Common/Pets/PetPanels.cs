/*
 * Pairs a marker interface, which names a pet screen by type, with a record of what that screen
 * needs when it opens. The opener fills the record through its setters, and the screen reports
 * back through the optional Action members. The tutorial data is the one record here without a
 * panel interface beside it.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Pets;

public interface IUIPetsListPanel : IUIPanel;

public sealed record UIPetsListPanelData : UIPanelData
{
    /// <summary>
    /// Stays null unless the opener sets it, so it must be invoked with a null check.
    /// </summary>
    public Action? OnClose { get; set; }
    public Action? OnUpdatePetsPowerRequired { get; set; }
}

public interface IUIPetDetailsPanel : IUIPanel;

public sealed record UIPetDetailsPanelData : UIPanelData
{
    /// <summary>
    /// Starts as an empty list, so it can be looped over before anyone sets it.
    /// </summary>
    public IReadOnlyList<IPetServiceItem> SortedOwnedPets { get; set; } = [];
    /// <summary>
    /// Has no initial value, unlike the list, so the opener must set it before the panel reads it.
    /// </summary>
    public IPetServiceItem CurrentPetItem { get; set; }
    public Action? OnUpdatePetsPowerRequired { get; set; }
}

public interface IUIPetGeneralDetailsPanel : IUIPanel;

public sealed record UIPetGeneralDetailsPanelData : UIPanelData
{
    public IPetServiceItem PetServiceItem { get; set; }
    public Action? OnCloseGeneralDetails { get; set; }
}

public interface IUIPetBuildDetailsPanel : IUIPanel;

public sealed record UIPetBuildDetailsPanelData : UIPanelData
{
    public IPetBuildServiceItem PetBuildServiceItem { get; set; }
}

public interface IUIPetPassivesPanel : IUIPanel;

public sealed record UIPetPassivesPanelData : UIPanelData
{
    public IPetServiceItem PetServiceItem { get; set; }
}

public interface IUIPetEquipSelectedPanel : IUIPanel;

public sealed record UIPetEquipSelectedPanelData : UIPanelData
{
    public IPetServiceItem SelectedPetItem { get; set; }
}

public interface IUIPetsSummonResultPanel : IPanelAboveLessons;

public sealed record UIPetsSummonResultPanelData : UIPanelData
{
    public string EggSprite { get; set; } = "";
    public PetsSummonResult PetsSummonResult { get; set; }
    public Action? OnSummonPanelClosed { get; set; }
}

public sealed record UIPetTutorialPanelData : UIPanelData
{
    public IUIPetPlayerPrefNotification? Notification { get; set; }
}
