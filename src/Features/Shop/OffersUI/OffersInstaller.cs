/*
 * Binds the popup table to a method that picks one of two definitions by the new hero flow's
 * switch.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Offers;

/// <summary>Settles which table of popups the game goes by.</summary>
public sealed class OffersInstaller : Installer
{
    const string Usual = "offer-panels";
    const string NewHeroFlow = "offer-panels-new-hero-flow";

    /// <summary>
    /// The switch is read when the table is resolved, not while bindings are installed, so
    /// GameConfig and DefinitionLibrary must be available by then.
    /// </summary>
    public override void InstallBindings() => Container.Bind<IOfferDescriptionPanelRevampConfig>().FromMethod(container =>
        container.Resolve<DefinitionLibrary>().Get<OfferDescriptionPanelRevampConfig>(
            container.Resolve<GameConfig>().HeroOffersNewFlowConfig.IsEnabled ? NewHeroFlow : Usual));
}
