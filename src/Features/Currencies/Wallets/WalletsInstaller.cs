/*
 * Gathers the currency features under one installer. Each currency binds its own services through
 * an installer of its own, and the conversion service, which spans several of them, is bound here.
 */
using Brimvale.Common.Currencies;
using Brimvale.Features.CharmKeys;
using Brimvale.Features.ChestKeys;
using Brimvale.Features.Coins;
using Brimvale.Features.Designs;
using Brimvale.Features.Diamonds;
using Brimvale.Features.GuildTokens;
using Brimvale.Features.Jokers;
using Brimvale.Features.PetCurrencies;
using Brimvale.Features.SGearTokens;
using Brimvale.Features.YellowStars;

namespace Brimvale.Features.Wallets;

/// <summary>The plain currencies, and their rates.</summary>
public sealed class WalletsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<CoinsInstaller>();
        Container.Install<DiamondsInstaller>();
        Container.Install<ChestKeysInstaller>();
        Container.Install<DesignsInstaller>();
        Container.Install<CharmKeysInstaller>();
        Container.Install<SGearTokensInstaller>();
        Container.Install<JokersInstaller>();
        Container.Install<PetCurrenciesInstaller>();
        Container.Install<YellowStarsInstaller>();
        Container.Install<GuildTokensInstaller>();
        // Its constructor asks for the economy service and, lazily, the main chapter service, and
        // this method binds neither by itself.
        Container.Bind<ICurrencyConversionService>().To<CurrencyConversionService>();
    }
}
