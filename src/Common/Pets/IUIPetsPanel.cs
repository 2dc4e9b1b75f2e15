using Brimvale.Common.PanelService;

namespace Brimvale.Common.Pets;

public interface IUIPetsPanel : IUIPanel
{
    void OpenPetsSummonResultPanel(UIPetsSummonResultPanelData data);
    void OpenPetDetailsPanel(UIPetDetailsPanelData data);
}

/// <summary>A badge that stays until the screen it leads to has been seen.</summary>
public interface IUIPetPlayerPrefNotification
{
    void Consume();
}
