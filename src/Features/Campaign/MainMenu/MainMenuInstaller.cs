/*
 * Binds the hub's sequences and queue, a signal handler, the fight tab as one of the tabs the
 * panel receives as a list, and the lesson cheats as a cheat page.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.MainMenu;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.FightPanel;

namespace Brimvale.UI.MainMenu;

public sealed class MainMenuInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<MainMenuSequences>();
        Container.BindAll<MainMenuQueue>();
        Container.Bind<IMainMenuTab>().To<FightTab>();
        Container.Bind<ICheatPage>().To<LessonCheats>();
        Container.BindAll<OpenResumeBattleSequenceSignalHandler>();
    }
}
