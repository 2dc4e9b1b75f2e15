/*
 * Reports newly unlocked allies, charms and charm slots to the guild, one deed for each event.
 * Allies are announced by the units service itself, so one subscription is enough. Charms and
 * slots are announced by objects which a load replaces, so those reporters keep a list of what
 * they listen to and renew it whenever the units list changes.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Guilds;

public sealed class AllyDiscoverReporter : ContributionReporter
{
    public AllyDiscoverReporter(IGuildContributionService contributionService, IPantheonUnitsService units) : base(contributionService) =>
        units.OnUnitUnlocked += HandleUnitUnlocked;

    void HandleUnitUnlocked(IPantheonUnitServiceItem unit) => Report(GuildTriggerType.DiscoverAlly);
}

/// <summary>Hears every charm of every troop. A load replaces them all.</summary>
public sealed class BuyCharmReporter : ContributionReporter
{
    readonly IPantheonUnitsService _units;
    List<IPantheonUnitModifierServiceItem> _charms = [];

    public BuyCharmReporter(IGuildContributionService contributionService, IPantheonUnitsService units) : base(contributionService)
    {
        _units = units;
        units.OnUnitsListChanged += Subscribe;
        // Covers the units that are there already, for which no list change need come.
        Subscribe();
    }

    void Subscribe()
    {
        // Must run before the list is replaced, as it is the only record of the old charms. A
        // charm that stays in the list would otherwise be heard twice.
        foreach (var charm in _charms) charm.OnUnlocked -= HandleCharmUnlocked;
        _charms = [.. _units.AllUnits.SelectMany(unit => unit.AllModifierSlots).SelectMany(slot => slot.AllModifiers)];
        foreach (var charm in _charms) charm.OnUnlocked += HandleCharmUnlocked;
    }

    void HandleCharmUnlocked(IPantheonUnitModifierServiceItem charm) => Report(GuildTriggerType.BuyCharm);
}

/// <summary>Hears the charm slots of every troop. A load replaces them all.</summary>
public sealed class UnlockCharmSlotReporter : ContributionReporter
{
    readonly IPantheonUnitsService _units;
    List<IPantheonUnitServiceItem> _troops = [];

    public UnlockCharmSlotReporter(IGuildContributionService contributionService, IPantheonUnitsService units) : base(contributionService)
    {
        _units = units;
        units.OnUnitsListChanged += Subscribe;
        Subscribe();
    }

    void Subscribe()
    {
        foreach (var troop in _troops) troop.OnModifierSlotUnlocked -= HandleModifierSlotUnlocked;
        // A copy, so that the next call unsubscribes from these same troops even if AllUnits has
        // changed by then.
        _troops = [.. _units.AllUnits];
        foreach (var troop in _troops) troop.OnModifierSlotUnlocked += HandleModifierSlotUnlocked;
    }

    void HandleModifierSlotUnlocked(IPantheonUnitModifierSlotServiceItem slot) => Report(GuildTriggerType.UnlockCharmSlot);
}
