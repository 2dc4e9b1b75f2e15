/*
 * Opens the chests panel and carries its notification dot. The state is worked out anew at every
 * update from the rare and epic chests, the S keys and the waiting pool picks, and the event is
 * raised when it differs from the last one seen.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Notifications;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.GearChests;

/// <summary>Leads to the chests, and has a dot while one can be opened or a pick is waiting.</summary>
public sealed class UIGearChestsButton : Component, INotificationProvider
{
    IGearChestsService _chests;
    IChestKeysService _keys;
    IPanelService _panels;
    bool _wasActive;

    public event Action? OnNotificationActiveChanged;

    void Construct(IGearChestsService chests, IChestKeysService keys, IPanelService panels) =>
        (_chests, _keys, _panels) = (chests, keys, panels);

    public bool IsNotificationActive() =>
        _chests.GetRareChestServiceItem().CanBeOpened() || _chests.GetEpicChestServiceItem().CanBeOpened()
        || _keys.GetSKeysAmount() > 0 || _chests.GetSGradeChestServiceItem().CurrentAvailablePoolRewards > 0;

    protected override void OnUpdate()
    {
        // Comparing here saves subscribing to each source, and keeps the event to real changes.
        if (IsNotificationActive() == _wasActive) return;
        _wasActive = !_wasActive;
        OnNotificationActiveChanged?.Invoke();
    }

    void BUTTON_Open() => _panels.Open<IUIGearChestsPanel>();
}
