/*
 * Packs rectangles of seeded random size into one page until the skyline refuses one, checking
 * each against the page and its predecessors, then measures how full the page became.
 */
using System.Drawing;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Tests.Drawing;

public sealed class SkylineTests
{
    [Fact]
    public void LettersAndPicturesFillMostOfAPageWithoutOverlapping()
    {
        var page = new Rectangle(0, 0, 2048, 2048);
        var (skyline, random, placed) = (new Skyline(page.Width, page.Height), new SeededRandom(1), new List<Rectangle>());
        while (true)
        {
            // One rectangle in four may be large, the rest stay small, like pictures among
            // letters.
            var longest = placed.Count % 4 == 0 ? 200 : 30;
            var size = new Size(3 + random.Next(longest), 3 + random.Next(longest));
            if (skyline.Reserve(size.Width, size.Height) is not { } at) break;

            var place = new Rectangle(at, size);
            Assert.True(page.Contains(place) && !placed.Exists(place.IntersectsWith), $"{place} is not free");
            placed.Add(place);
        }

        // The first refusal ends the loop even if smaller sizes would still fit, and by then 60
        // percent must be covered.
        Assert.InRange(placed.Sum(place => place.Width * place.Height) / (double)(page.Width * page.Height), 0.6, 1);
    }
}
