/*
 * Registers the store of pending rewards, the scene watch and the keeper of late rewards with the
 * container.
 */
namespace Brimvale.Features.Rewards;

public sealed class PendingRewardsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IPendingRewardsService>().To<PendingRewardsService>();
        Container.BindAll<HomeWatch>();
        Container.Bind<LateRewards>();
    }
}
