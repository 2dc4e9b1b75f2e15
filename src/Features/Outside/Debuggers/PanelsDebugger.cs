/*
 * Lists the panels of the running scene from a snapshot taken when the page is set up, one label
 * for each with its state.
 */
using Brimvale.UI.Panels;
using Zarnok.Debugging;

namespace Brimvale.Features.Debuggers;

/// <summary>Shows the scene's tree of panels, what lies on top last.</summary>
public sealed class PanelsDebugger(ScenePanels panels) : CustomDebugger
{
    public override bool ReSetupScreenOnShown => true;
    public override string Picture => "card-back";

    public override string GetTitle() => "Panels";
    public override int GetOrderIndex() => 20;

    public override void SetupScreen(Screen screen)
    {
        // The pattern also fails on null, so having no current service ends here too.
        if (panels.Current is not UIPanelService service)
        {
            screen.Label("No scene with panels is running.");
            return;
        }

        foreach (var panel in service.GetDebugSnapshot())
        {
            // Four spaces for each level: a panel at depth 2 is indented by eight.
            screen.Label(new string(' ', 4 * panel.Depth) + panel.TypeName, $"{panel.State}");
            if (panel.ReadAhead.Count > 0) screen.Label($"Read ahead: {string.Join(", ", panel.ReadAhead)}");
        }
    }
}
