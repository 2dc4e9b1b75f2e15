/*
 * Runs one modifier within one slot: its state, its purchase, its equipped flag and its mark as
 * new. The state is worked out on each read from the saved record and the season's highest league.
 * TryUnlock pays, saves and then raises events, which the parent slot listens to; the parent slot
 * also sets the equipped flag, which isn't saved here.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitModifierServiceItem(IPantheonUnitModifierWithProgressionDefinition definition,
    IPantheonUnitModifierSlotServiceItem parentSlot, PantheonUnitModifierRepositoryItem saved, IPantheonSeasonService season,
    ICoinsService coins) : IPantheonUnitModifierServiceItem
{
    readonly Cost _unlockCost = coins.CreateCost(definition.UnlockPrice);

    public event Action<IPantheonUnitModifierServiceItem>? OnUnlocked;
    public event Action? OnStateChanged;
    public event Action? OnEquippedStateChanged;

    public string DefinitionId => saved.GetDefinitionId();
    public IPantheonUnitModifierWithProgressionDefinition Definition => definition;
    public IPantheonUnitModifierSlotServiceItem ParentSlot => parentSlot;
    public ICostInfo UnlockCostInfo => _unlockCost;
    public bool IsEquipped { get; private set; }
    public bool IsUnlocked => saved.GetState() == EPantheonUnitModifierState.Unlocked;
    public bool IsAvailableForUnlock => State == EPantheonUnitModifierState.AvailableForUnlock;
    /// <summary>
    /// Only a modifier that can be bought now counts as new, so unlocking it ends the mark whatever
    /// the seen flag says.
    /// </summary>
    public bool HasNewNotification => IsAvailableForUnlock && !saved.GetHasBeenSeen();

    public EPantheonUnitModifierState State
    {
        get
        {
            // The saved unlock comes first, so a bought modifier stays unlocked whatever the
            // league. Otherwise, reaching exactly the required league is enough.
            if (IsUnlocked) return EPantheonUnitModifierState.Unlocked;
            if (season.HighestLeagueReached >= definition.LeagueToBecomeUnlockableAt) return EPantheonUnitModifierState.AvailableForUnlock;

            // It will be new again when its league comes. Before the season is loaded, nobody has reached a league.
            if (season.CurrentLeagueItem != null) saved.SetHasBeenSeen(false);
            return EPantheonUnitModifierState.Locked;
        }
    }

    public void TryUnlock(Action<PurchaseResult> onPurchaseResult)
    {
        // Read once, since the getter can write the seen flag. Payment is tried only after both
        // state checks, so a refused state costs nothing.
        var state = State;
        if (state == EPantheonUnitModifierState.Unlocked) onPurchaseResult(Purchases.Refused("Already unlocked"));
        else if (state == EPantheonUnitModifierState.Locked) onPurchaseResult(Purchases.Refused("Not yet available for unlock"));
        else if (!Purchases.TryPay(_unlockCost, EAnalyticsPlacementType.pantheon_unit_charm_unlock, parentSlot.UnitDefinitionId))
            onPurchaseResult(Purchases.Refused("Not enough currency"));
        else
        {
            // Saved before the events, so that listeners already find IsUnlocked true.
            saved.SetState(EPantheonUnitModifierState.Unlocked);
            // The seen flag is shared by charm id, so buying here also clears the mark of the same
            // modifier in other slots.
            saved.SetHasBeenSeen(true);
            OnUnlocked?.Invoke(this);
            OnStateChanged?.Invoke();
            onPurchaseResult(Purchases.Done);
        }
    }

    public void SetEquippedState(bool equipState)
    {
        if (equipState == IsEquipped) return;
        IsEquipped = equipState;
        OnEquippedStateChanged?.Invoke();
    }

    public void MarkAsSeen()
    {
        if (saved.GetHasBeenSeen()) return;
        saved.SetHasBeenSeen(true);
        OnStateChanged?.Invoke();
    }

    public sealed class Factory : Factory<IPantheonUnitModifierWithProgressionDefinition, IPantheonUnitModifierSlotServiceItem,
        PantheonUnitModifierRepositoryItem, PantheonUnitModifierServiceItem>;
}
