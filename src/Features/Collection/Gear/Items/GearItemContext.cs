using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>What every piece asks for its level, its lines and its prices.</summary>
public sealed record GearItemContext(IGearService Gear, IGearProgressionStrategy Progression, IGearMilestoneStrategy Milestones,
    ICoinsService Coins, IDesignsService Designs);
