using Brimvale.Common.Guild;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Guilds;

public sealed class AllyDiscoverReporter : ContributionReporter
{
    public AllyDiscoverReporter(IGuildContributionService contributionService, IPantheonUnitsService units) : base(contributionService) =>
        units.OnUnitUnlocked += HandleUnitUnlocked;

    void HandleUnitUnlocked(IPantheonUnitServiceItem unit) => Report(GuildTriggerType.DiscoverAlly);
}

/// <summary>Hears every charm of every troop, also of those that a later load brings.</summary>
public sealed class BuyCharmReporter : ContributionReporter
{
    readonly IPantheonUnitsService _units;
    readonly HashSet<IPantheonUnitModifierServiceItem> _subscribedModifiers = [];

    public BuyCharmReporter(IGuildContributionService contributionService, IPantheonUnitsService units) : base(contributionService)
    {
        _units = units;
        units.OnUnitsListChanged += Subscribe;
        Subscribe();
    }

    void Subscribe()
    {
        foreach (var modifier in _units.AllUnits.SelectMany(unit => unit.AllModifierSlots).SelectMany(slot => slot.AllModifiers))
        {
            if (_subscribedModifiers.Add(modifier)) modifier.OnUnlocked += HandleCharmUnlocked;
        }
    }

    void HandleCharmUnlocked(IPantheonUnitModifierServiceItem charm) => Report(GuildTriggerType.BuyCharm);
}

public sealed class UnlockCharmSlotReporter : ContributionReporter
{
    readonly IPantheonUnitsService _units;
    readonly HashSet<IPantheonUnitServiceItem> _subscribedUnits = [];

    public UnlockCharmSlotReporter(IGuildContributionService contributionService, IPantheonUnitsService units) : base(contributionService)
    {
        _units = units;
        units.OnUnitUnlocked += Subscribe;
        units.OnUnitsListChanged += SubscribeAll;
        SubscribeAll();
    }

    void SubscribeAll()
    {
        foreach (var unit in _units.AllUnits) Subscribe(unit);
    }

    void Subscribe(IPantheonUnitServiceItem unit)
    {
        if (_subscribedUnits.Add(unit)) unit.OnModifierSlotUnlocked += HandleModifierSlotUnlocked;
    }

    void HandleModifierSlotUnlocked(IPantheonUnitModifierSlotServiceItem slot) => Report(GuildTriggerType.UnlockCharmSlot);
}
