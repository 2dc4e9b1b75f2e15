/*
 * Shows a button that opens the lane's cheats panel, checking each frame whether cheats are
 * allowed and not yet activated in this lane.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Opens the lane's cheats where a developer has allowed them.</summary>
public sealed class UILaneCheatsButton : Component
{
    SceneObject _button;
    IPanelService _panels;
    ICheatsService? _cheats;
    IPantheonBattleLaneCheatsService? _laneCheats;

    void Construct(IPanelService panels, ICheatsService? cheats = null, IPantheonBattleLaneCheatsService? laneCheats = null) =>
        (_panels, _cheats, _laneCheats) = (panels, cheats, laneCheats);

    /// <summary>
    /// Both services are optional; if either is null its pattern fails and the button stays hidden.
    /// </summary>
    protected override void OnUpdate() =>
        _button.SetActive(_cheats is { CheatsAllowed: true } && _laneCheats is { BattleCheatsActivated: false });

    void BUTTON_OpenCheatsPanel()
    {
        // Activating the cheats also makes the next update hide the button.
        _laneCheats!.SetBattleCheatsActivated(true);
        _panels.Open<IPantheonBattleLaneCheatsPanel>();
    }
}
