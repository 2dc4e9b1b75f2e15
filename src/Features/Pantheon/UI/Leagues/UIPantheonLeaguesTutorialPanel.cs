using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Slides that explain glory, leagues and seasons. The last one is about going down.</summary>
public sealed class UIPantheonLeaguesTutorialPanel : UIPanel, IUIPantheonLeaguesTutorialPanel
{
    UISlides _slides;
    IPantheonSeasonService _season;

    void Construct(IPantheonSeasonService season) => _season = season;

    public override void OnPanelCreated() => _slides.OnFinished += Close;

    public override void OnShowStart() => _slides.Begin(leftOut: _season.ShouldDemoteOnSeasonReset ? 0 : 1);
}
