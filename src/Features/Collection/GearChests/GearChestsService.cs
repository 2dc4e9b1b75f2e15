/*
 * Builds the rare and the epic chest from one factory, takes the S-grade chest ready made, and
 * hands the three out to callers. A tick of the clock or the arrival of server time leads to
 * OnTimePassed, which renews a due S-grade pool and then looks whether a chest has become free.
 * Dispose must run to end both clock subscriptions.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Time;

namespace Brimvale.Features.GearChests;

public sealed class GearChestsService : IGearChestsService, IDisposable
{
    readonly GearChestRepository _repository;
    readonly IDateTimeService _dateTime;
    readonly GearChestServiceItem _rareChest, _epicChest;
    readonly GearSGradeChestServiceItem _sGradeChest;
    bool _wasAChestFree;

    public GearChestsService(GearChestRepository repository, IGearChestsConfig config, GearChestServiceItem.Factory chests,
        GearSGradeChestServiceItem sGradeChest, IDateTimeService dateTime)
    {
        (_repository, _sGradeChest, _dateTime) = (repository, sGradeChest, dateTime);
        _rareChest = chests.Create(GearChestType.Rare, config.GetRareGearChestConfig());
        _epicChest = chests.Create(GearChestType.Epic, config.GetEpicGearChestConfig());
        // A load replaces the saved state, so the S-grade chest has to drop the pool it has
        // cached.
        repository.WhenLoaded(sGradeChest.OnDataLoaded);
        dateTime.OnSecondTick += OnTimePassed;
        dateTime.OnServerTimeBecameAvailable += OnTimePassed;
    }

    public event Action? OnFreeGearChestsAvailableStateChanged;

    public IGearChestServiceItem GetRareChestServiceItem() => _rareChest;
    public IGearChestServiceItem GetEpicChestServiceItem() => _epicChest;
    public IGearSGradeChestServiceItem GetSGradeChestServiceItem() => _sGradeChest;

    public void Dispose()
    {
        _dateTime.OnSecondTick -= OnTimePassed;
        _dateTime.OnServerTimeBecameAvailable -= OnTimePassed;
    }

    void OnTimePassed()
    {
        // Ticks can come before the save is there, and both steps below read it.
        if (!_repository.IsLoaded()) return;
        _sGradeChest.RefreshPoolIfDue();
        UpdateFreeGearChestsAvailableState();
    }

    void UpdateFreeGearChestsAvailableState()
    {
        // The S-grade chest has no free opening and does not count here. The last answer starts as
        // false, so a chest that is free at the first check raises the event.
        var isAChestFree = _rareChest.CanOpenRewardedVideoChest() || _epicChest.CanOpenRewardedVideoChest();
        if (isAChestFree == _wasAChestFree) return;
        _wasAChestFree = isAChestFree;
        OnFreeGearChestsAvailableStateChanged?.Invoke();
    }
}
