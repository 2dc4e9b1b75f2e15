/*
 * Opens the hex cards panel and takes ten more views of it, each scrolled further.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>The catalogue of hex cards, from its first to its last section.</summary>
public sealed class HexCardsTour : Tour
{
    /// <summary>
    /// Pages 1 to 10 scroll to offsets 1100 to 11000, measured from the top and not from the last
    /// page.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("hex-cards", Before: game => game.Get<IPanelService>().Open<IUIPantheonHexCardsPanel>()),
        .. Enumerable.Range(1, 10).Select(page => new Stop($"hex-cards-{page}", Before: game => Scroll(game, page * 1100))),
    ];

    /// <summary>
    /// Jumps without gliding, so the target is reached at once. First throws if no list lies under
    /// "hex-cards".
    /// </summary>
    static void Scroll(TestGame game, float offset) => game.World.Roots
        .SelectMany(root => root.GetComponentsInChildren<RecycledList>()).First(list => list.Object.Path.Contains("hex-cards"))
        .ScrollTo(offset, glide: false);
}
