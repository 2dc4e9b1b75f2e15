/*
 * Keeps two badges for one pet: a level-up is affordable, or a new build can be rolled. Events of
 * the pet and its build only mark the state dirty; the owner calls UpdateIfDirty, which compares
 * the stored badges with fresh answers and announces those that flipped. The owner must also call
 * MarkDirty for changes the pet doesn't report, such as wallet amounts. Dispose ends the
 * subscriptions.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

/// <summary>Whatever changes within one frame, the badges are worked out once.</summary>
sealed class PetNotificationStatesProvider : IPetNotificationStatesProvider, IDisposable
{
    readonly IPetServiceItem _pet;
    readonly PetsGate _gate;
    readonly Action _onAnyChanged;
    IPetBuildServiceItem? _build;
    bool _isDirty;

    public PetNotificationStatesProvider(IPetServiceItem pet, IPetBuildServiceItem? build, PetsGate gate, Action onAnyChanged)
    {
        (_pet, _build, _gate, _onAnyChanged) = (pet, build, gate, onAnyChanged);
        (LevelUpAvailable, BuildAvailable) = (CanLevelUp, CanRoll);
        pet.OnCopiesAmountChanged += MarkDirty;
        pet.OnPetLevelChanged += MarkDirty;
        pet.OnEquippedStateChanged += MarkDirty;
        pet.OnPetStateChanged += MarkDirty;
        build?.OnAnySlotLockRebuildingChanged += MarkDirty;
    }

    public event Action? OnLevelUpAvailableChanged;
    public event Action? OnBuildAvailableChanged;

    public bool LevelUpAvailable { get; private set; }
    public bool BuildAvailable { get; private set; }
    public bool AnyNotificationActive => LevelUpAvailable || BuildAvailable;

    /// <summary>
    /// Both badges rest on this, so a pet that is owned but not equipped shows neither.
    /// </summary>
    bool IsInTheTeam => _pet is { State: EPetState.Owned, IsEquipped: true } && _gate.IsOpen;
    bool CanLevelUp => IsInTheTeam && _pet.GetAffordableLevelUpsCount() > 0;

    /// <summary>
    /// The second price may be null, which means there is nothing more to pay: null != false is
    /// true, so it doesn't block the badge.
    /// </summary>
    bool CanRoll => IsInTheTeam && _build != null
        && _build.BuildCostSpiritStones.IsAffordable() && _build.BuildCostEverStones?.IsAffordable() != false;

    public void MarkDirty() => _isDirty = true;

    /// <summary>After a merge of saves the pet has another build.</summary>
    public void Follow(IPetBuildServiceItem? build)
    {
        // The old build is let go before the field changes, or its events would go on marking this
        // pet. Either build may be null.
        _build?.OnAnySlotLockRebuildingChanged -= MarkDirty;
        _build = build;
        _build?.OnAnySlotLockRebuildingChanged += MarkDirty;
        MarkDirty();
    }

    public void UpdateIfDirty()
    {
        if (!_isDirty) return;
        // Cleared before the comparison, so that a mark set by one of the handlers below survives
        // until the next call.
        _isDirty = false;
        if (LevelUpAvailable != CanLevelUp)
        {
            // The stored value differs from the fresh one, so flipping it makes them equal, and
            // handlers already read the new state.
            LevelUpAvailable = !LevelUpAvailable;
            Announce(OnLevelUpAvailableChanged);
        }

        if (BuildAvailable != CanRoll)
        {
            BuildAvailable = !BuildAvailable;
            Announce(OnBuildAvailableChanged);
        }
    }

    public void Dispose()
    {
        _pet.OnCopiesAmountChanged -= MarkDirty;
        _pet.OnPetLevelChanged -= MarkDirty;
        _pet.OnEquippedStateChanged -= MarkDirty;
        _pet.OnPetStateChanged -= MarkDirty;
        // Unsubscribes from the build and drops it, so a later check finds nothing to roll.
        Follow(null);
    }

    void Announce(Action? changed)
    {
        changed?.Invoke();
        _onAnyChanged();
    }
}
