/*
 * Pictures the news, the sign-in and the account questions, with each stop going on from the
 * screen the one before it left.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.PanelService;
using Brimvale.Common.Settings;

namespace Brimvale.Screens.Tests.Tours;

public sealed class AccountTour : Tour
{
    /// <summary>
    /// Three panels are opened directly with callbacks that do nothing, so no account is chosen,
    /// logged out or deleted by them.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("news", "menu settings news"),
        new("sign-in", "Escape signIn submit"),
        new("two-journeys", Before: game =>
            game.Get<IPanelService>().Open<IAccountSelectionPanel>(
                new UIAccountsSelectionPanelData(116, 12_500, () => { }, () => { }, () => { }))),
        new("keep-one", "keepSaved"),
        new("log-out", Before: game =>
            game.Get<IPanelService>().Open<IConfirmationPanel>(new ConfirmationPanelData(() => { }))),
        new("delete", Before: game =>
            game.Get<IPanelService>().Open<IDeleteConfirmationPanel>(new DeleteConfirmationPanelData(() => { }))),
    ];
}
