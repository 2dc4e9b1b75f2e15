using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Tells a player who comes to the league for the first time what it is about.</summary>
public sealed class UIPantheonFTUEIntroPanel : UIPanel, IUIPantheonFTUEIntroPanel
{
    UISlides _slides;

    public override void OnPanelCreated() => _slides.OnFinished += Close;

    public override void OnShowStart() => _slides.Begin();
}
