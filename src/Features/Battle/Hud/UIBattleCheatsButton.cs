/*
 * Ties the battle cheats to the life of this object: they are applied at its start if they were
 * activated before, and lifted when it is destroyed. The activated flag is kept by the service and
 * isn't cleared here, so a later battle can find it set.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.PanelService;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Opens the battle's cheats where a developer has allowed them, and brings them back in the next battle.</summary>
public sealed class UIBattleCheatsButton : Component
{
    SceneObject _button;
    IPanelService _panels;
    ICheatsService? _cheats;
    IBattleCheatsService? _battleCheats;

    bool IsAllowed => _cheats is { CheatsAllowed: true };

    void Construct(IPanelService panels, ICheatsService? cheats = null, IBattleCheatsService? battleCheats = null) =>
        (_panels, _cheats, _battleCheats) = (panels, cheats, battleCheats);

    protected override void OnStarted()
    {
        if (!IsAllowed || _battleCheats is not { BattleCheatsActivated: true }) return;
        _battleCheats.ApplyBattleCheats(true);
        _panels.Open<IBattleCheatsPanel>();
    }

    /// <summary>
    /// Asked every frame, so the button goes once the cheats are activated, and comes if they are
    /// allowed during the battle.
    /// </summary>
    protected override void OnUpdate() => _button.SetActive(IsAllowed && _battleCheats is { BattleCheatsActivated: false });

    protected override void OnDestroyed() => _battleCheats?.ApplyBattleCheats(false);

    void BUTTON_OpenCheatsPanel()
    {
        if (!IsAllowed) return;
        _battleCheats!.SetBattleCheatsActivated(true);
        _battleCheats.ApplyBattleCheats(true);
        _panels.Open<IBattleCheatsPanel>();
    }
}
