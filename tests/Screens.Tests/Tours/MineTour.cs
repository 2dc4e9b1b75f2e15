/*
 * Walks the mine, which `WithMine` prepares before the first press, and gives the dig six seconds
 * to show its finds.
 */
namespace Brimvale.Screens.Tests.Tours;

public sealed class MineTour : Tour
{
    public override Stop[] Stops =>
    [
        new("mine", "heroesTab heroPets mine", game => game.WithMine()),
        new("rules", "rules"),
        new("quick", "close quick most"),
        new("dug", "dig", Seconds: 6),
    ];
}
