using Brimvale.Common.Pets;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pets;

/// <summary>The tab for a pet's traits: those in force, a new roll beside them, and the buttons to roll and to keep.</summary>
public sealed class UIPetBuildDetailsPanel : UIPanel<UIPetBuildDetailsPanelData>, IUIPetBuildDetailsPanel
{
    UIPetBuildDisplaysToggler _petBuildDisplaysToggler;
    UIPetBuildButtonsManager _petBuildButtonsManager;
    UIPetBuildStatsDisplaysManager _petBuildStatsDisplaysManager;

    public override void OnShowStart()
    {
        var build = _panelData.PetBuildServiceItem;
        _petBuildDisplaysToggler.UpdatePetBuildItem(build);
        _petBuildButtonsManager.UpdatePetBuildItem(build);
        _petBuildStatsDisplaysManager.UpdatePetBuildItem(build);
    }

    protected override void OnHideStart() => _petBuildStatsDisplaysManager.OnHide();

    void BUTTON_OnOpenBuildLevelInfoPanelClick() => _panelService.Open<IUIPetsBuildLevelInfoPanel>();
}
