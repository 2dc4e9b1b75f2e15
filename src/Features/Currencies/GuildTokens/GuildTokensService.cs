/*
 * Keeps a guild token balance on the shared wallet classes and turns amounts into prices payable
 * from it. The service adds only CreateCost; the cost supplies its own message, icon tag and
 * analytics type. The installer binds the service eagerly, with the repository in a sub-container.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensData : WalletData<long>;

public sealed class GuildTokensRepository(IDataHandler handler) : WalletRepository<GuildTokensData, long>(handler);

public sealed class GuildTokensService(GuildTokensRepository repository, IAnalyticsService analytics)
    : WalletService<GuildTokensData, long>(repository), IGuildTokensService
{
    /// <summary>
    /// The amount goes through Amounts.Positive first. The service passes itself as the wallet, so
    /// the cost works on the live balance.
    /// </summary>
    public Cost CreateCost(long amount) => new GuildTokensCost(Amounts.Positive(amount), this, analytics);
}

public sealed class GuildTokensCost(long price, IWallet tokens, IAnalyticsService analytics) : WalletCost(price, tokens, analytics)
{
    protected override string FailureMessage => "Not enough guildTokens!";

    public override string GetIconTag() => "<icon=guild-token>";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetGuildTokenCurrencyType();
}

public sealed class GuildTokensInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IGuildTokensService>().To<GuildTokensService>().Eager().FromSubContainer(sub => sub.Bind<GuildTokensRepository>());
}
