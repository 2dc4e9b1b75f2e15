/*
 * Draws each level named by BoardTable at rest with twelve balls, then three times after the drop,
 * at 0.6, 1.2 and 1.8 seconds.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Battle;

public sealed class BoardPictureTests
{
    public static TheoryData<string> Levels => [.. BoardTable.LevelNames()];

    [Theory]
    [MemberData(nameof(Levels))]
    public void ALevelIsDrawnAtRestAndWithItsBalls(string level)
    {
        using var table = new BoardTable();
        table.World.CreateObject().AddComponent(new Scenery { Drawing = "03-old-orchard" });
        table.Place(level, balls: 12);
        table.World.Run(0.3f);

        // The picture at rest is also checked for a colour at one point; the later ones need just
        // be drawn.
        table.World.Snap($"board-{level}").Shows("#FFF3DA", 232, 920);

        table.Drop();
        for (var frame = 1; frame <= 3; frame++)
        {
            table.World.Run(0.6f);
            table.World.Snap($"board-{level}-{frame}");
        }
    }
}
