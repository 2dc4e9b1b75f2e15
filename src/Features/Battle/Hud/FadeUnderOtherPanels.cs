using Brimvale.Common.Cheats;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Fades the panel on its object out while another lies over it, so that its counters don't show through that one's dim.</summary>
public sealed class FadeUnderOtherPanels : Component
{
    const float FadeSeconds = 0.15f;

    IPanelService _panels;

    void Construct(IPanelService panels) => _panels = panels;

    protected override void OnEnabled() => _panels.OnTopPanelChanged += Follow;

    protected override void OnDisabled() => _panels.OnTopPanelChanged -= Follow;

    void Follow(int topPanelId)
    {
        // A tooltip is a panel too, but it dims nothing, and may be this panel's own.
        if (_panels.IsTopPanelOfType(typeof(UIBubblePopupsPanel))) return;

        // Developers watch the battle while they press there.
        if (_panels.IsTopPanelOfType(typeof(IBattleCheatsPanel))) return;
        if (_panels.IsTopPanelOfType(typeof(IPantheonBattleLaneCheatsPanel))) return;

        // A lesson points at something here.
        if (_panels.IsTopPanelOfType(typeof(ITutorialPanel))) return;
        Object.GetOrAddComponent<CanvasGroup>().FadeTo(topPanelId == Object.Id ? 1 : 0, FadeSeconds);
    }
}
