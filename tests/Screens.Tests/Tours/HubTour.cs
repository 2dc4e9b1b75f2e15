/*
 * Visits the locked guilds tab, the chapter list, and the menu down to the language choice.
 */
namespace Brimvale.Screens.Tests.Tours;

public sealed class HubTour : Tour
{
    public override Stop[] Stops =>
    [
        new("locked-tab", "guildsTab", Seconds: 0.5f),
        new("chapters", "sign"),
        new("menu", "Escape menu"),
        new("settings", "settings"),
        new("languages", "language"),
    ];
}
