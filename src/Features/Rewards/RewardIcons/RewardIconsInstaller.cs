/*
 * Registers the reward icons service with the container through one binding.
 */
namespace Brimvale.Features.Rewards.Icons;

public sealed class RewardIconsInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<RewardIconsService>();
}
