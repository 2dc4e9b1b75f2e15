/*
 * Binds prices, main stat and milestones to the Revamp rules. The three belong together:
 * exchanging only one would mix two rule sets, for example levels priced by one and valued by the
 * other.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Gear;

/// <summary>Chooses the rules by which gear grows.</summary>
public sealed class GearProgressionStrategyInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<RevampGearProgressionConfig>().FromDefinition();
        Container.Bind<IGearPricingStrategy>().To<RevampGearPricingStrategy>();
        Container.Bind<IGearProgressionStrategy>().To<RevampGearProgressionStrategy>();
        Container.Bind<IGearMilestoneStrategy>().To<RevampMilestoneStrategy>();
    }
}
