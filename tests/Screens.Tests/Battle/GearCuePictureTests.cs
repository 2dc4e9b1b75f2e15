/*
 * Plays one gear cue at a time on a hero or an enemy and draws it three times while it runs. The
 * cue is started directly on the hero's GearFeedback, so no gear has to be worn and no fight is
 * needed.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.GearPassives;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws each way in which gear shows itself, at three moments.</summary>
public sealed class GearCuePictureTests
{
    [Theory]
    [InlineData("power")]
    [InlineData("ward")]
    [InlineData("wind")]
    [InlineData("thorns")]
    [InlineData("honey")]
    [InlineData("toll")]
    [InlineData("last-candle")]
    [InlineData("revive")]
    [InlineData("blast", true)]
    [InlineData("reap", true)]
    public void EveryCueCanBeDrawn(string cue, bool isOnEnemy = false)
    {
        using var arena = new Arena();
        arena.World.CreateObject().AddComponent(new Scenery { Drawing = "01-mill-road" });
        arena.World.Camera.Position = new Vector2(0, -1.26f);
        var (hero, enemy) = (arena.Hero(), arena.Enemy(drawing: "husk"));

        // The feedback belongs to the hero even when the cue is shown on the enemy, as for "blast"
        // and "reap".
        hero.GetComponentInChildren<GearFeedback>()!.PlayOn((isOnEnemy ? enemy : hero).GetAttackable(), $"gear-{cue}");

        // The pictures fall at 0.13, 0.26 and 0.39 seconds after the start of the cue.
        for (var picture = 0; picture < 3; picture++)
        {
            arena.World.Run(0.13f);
            arena.World.Snap($"gear-cue-{cue}-{picture}");
        }
    }
}
