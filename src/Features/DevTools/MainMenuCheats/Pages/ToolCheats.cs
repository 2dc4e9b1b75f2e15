/*
 * Holds a page that opens the auto-battler's panel and moves the guild's effort on, and the
 * installer that adds it, with the hero offer page, to the bound cheat pages.
 */
using Brimvale.Common.PanelService;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>Tools with a screen of their own, and the guild's common effort.</summary>
public sealed class ToolCheats(ICheatsService cheats, IPanelService panels) : ICheatPage
{
    public string Title => "Tools";

    /// <summary>
    /// The list is built at each call, so the progress text is that of the moment.
    /// </summary>
    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatButton("Auto-battler", () => panels.Open<IUIAutoBattlerInputPopUp>()),
        new CheatNote($"Guild effort: {cheats.GetCurrentEffortProgressText()}"),
        new CheatButton("Contribute to the effort", () => cheats.ForceGuildEffortContribution(null)),
        new CheatButton("The effort's next day", cheats.GuildEffortNextDay),
    ];
}

/// <summary>Pages that open panels of the hub.</summary>
public sealed class HubCheatsInstaller : Installer
{
    public override void InstallBindings()
    {
        // Both pages take the cheats service in their constructors, so neither is bound where it
        // does not resolve.
        if (Container.TryResolve<ICheatsService>() == null) return;
        Container.Bind<ICheatPage>().To<ToolCheats>();
        Container.Bind<ICheatPage>().To<MainMenuCheatsHeroOfferDescriptionCheat>();
    }
}
