/*
 * Walks the wardrobe's screens in four stops, for a player given level and diamonds before the
 * first one.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class WardrobeTour : Tour
{
    /// <summary>
    /// Only the first stop opens the wardrobe; the later ones press on from there.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("wardrobe", "heroesTab skins", Before: GiveTheMeans),
        new("wardrobe-frames", "frames frame-paws"),
        new("wardrobe-condition", "boards skin-forge"),
        new("wardrobe-preview", "skin-orchard preview"),
    ];

    protected override int ChaptersWon => 13;

    static void GiveTheMeans(TestGame game)
    {
        game.Get<IPlayerLevelService>().SetPlayerLevel(3);
        game.Get<IDiamondsService>().SetAmount(900);
    }
}
