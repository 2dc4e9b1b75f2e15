/*
 * Binds RewardFlyService in the container, which makes the flight queue available.
 */
namespace Brimvale.Features.Rewards.Fly;

public sealed class RewardFlyInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<RewardFlyService>();
}
