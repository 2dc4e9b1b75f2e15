using Brimvale.Common.Guild;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>How a raid goes, in four pictures. It comes by itself until the player has seen the last.</summary>
public sealed class UIGuildBossRaidTutorial : UIPanel<GuildBossRaidTutorialPanelData>, IUIGuildBossRaidTutorialPanel
{
    UISlides _slides;
    IGuildBossRaidService _raid;

    void Construct(IGuildBossRaidService raid) => _raid = raid;

    public override void OnPanelCreated() => _slides.OnFinished += () =>
    {
        _raid.SetTutorialShown(true);
        Close();
    };

    public override void OnShowStart() => _slides.Begin();
}
