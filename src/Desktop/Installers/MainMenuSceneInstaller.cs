using Brimvale.Engine.Injection;
using Brimvale.Features.Rewards.Icons;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.MainMenu;
using Brimvale.UI.Rewards;

namespace Brimvale.Desktop.Installers;

/// <summary>The main menu's own services, among them the handlers of the sequences that it plays.</summary>
public sealed class MainMenuSceneInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<GameplaySceneInstaller>();
        Container.BindAll<GameFlowUiSignalHandler>();
        Container.Install<MainMenuInstaller>();
        Container.BindAll<RewardIconsSequenceSignalHandler>();
        Container.Bind<ShowPendingRewardsSequenceTriggerRevamp>();
    }
}
