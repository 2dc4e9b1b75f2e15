using Brimvale.Common.Pets;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>A few slides. Only reading them to the end takes the badge off the button that opened them.</summary>
public abstract class AUIPetsInfoPanel : UIPanel<UIPetTutorialPanelData>
{
    UISlides _slides;

    public override void OnPanelCreated() => _slides.OnFinished += () =>
    {
        _panelData.Notification?.Consume();
        Close();
    };

    public override void OnShowStart() => _slides.Begin();
}

public sealed class UIPetsGeneralInfoPanel : AUIPetsInfoPanel, IUIPetsGeneralInfoPanel;

public sealed class UIPetsBuildInfoPanel : AUIPetsInfoPanel, IUIPetsBuildInfoPanel;
