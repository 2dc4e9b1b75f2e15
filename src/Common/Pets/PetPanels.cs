using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Pets;

public interface IUIPetsListPanel : IUIPanel;

public sealed class UIPetsListPanelData : UIPanelData
{
    public Action? OnClose { get; set; }
    public Action? OnUpdatePetsPowerRequired { get; set; }
}

public interface IUIPetDetailsPanel : IUIPanel;

public sealed class UIPetDetailsPanelData : UIPanelData
{
    public IReadOnlyList<IPetServiceItem> SortedOwnedPets { get; set; } = [];
    public IPetServiceItem CurrentPetItem { get; set; }
    public Action? OnUpdatePetsPowerRequired { get; set; }
}

public interface IUIPetGeneralDetailsPanel : IUIPanel;

public sealed class UIPetGeneralDetailsPanelData : UIPanelData
{
    public IPetServiceItem PetServiceItem { get; set; }
    public Action? OnCloseGeneralDetails { get; set; }
}

public interface IUIPetBuildDetailsPanel : IUIPanel;

public sealed class UIPetBuildDetailsPanelData : UIPanelData
{
    public IPetBuildServiceItem PetBuildServiceItem { get; set; }
}

public interface IUIPetPassivesPanel : IUIPanel;

public sealed class UIPetPassivesPanelData : UIPanelData
{
    public IPetServiceItem PetServiceItem { get; set; }
}

public interface IUIPetEquipSelectedPanel : IUIPanel;

public sealed class UIPetEquipSelectedPanelData : UIPanelData
{
    public IPetServiceItem SelectedPetItem { get; set; }
}

public interface IUIPetsSummonResultPanel : IPanelAboveLessons;

public sealed class UIPetsSummonResultPanelData : UIPanelData
{
    public string EggSprite { get; set; } = "";
    public PetsSummonResult PetsSummonResult { get; set; }
    public Action? OnSummonPanelClosed { get; set; }
}

public sealed class UIPetTutorialPanelData : UIPanelData
{
    public IUIPetPlayerPrefNotification? Notification { get; set; }
}
