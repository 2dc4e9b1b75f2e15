/*
 * Films cards bought in a HexDuel, which holds two lanes in one world with one camera. The
 * constructor gives each lane its scenery and aims the camera once, so each test starts from the
 * same view. Each test gives energy, buys cards, sends soldiers, and then lets the world run
 * between snapshots. The pictures are for a person to look at; the tests themselves assert
 * nothing.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws what hex cards do to two lanes.</summary>
public sealed class HexCardPictureTests : IDisposable
{
    readonly HexDuel _duel = new();

    public HexCardPictureTests()
    {
        _duel.Own.Object.AddComponent(new Scenery { Drawing = "lane-own", UpperEdge = 4.54f });
        _duel.Rival.Object.AddComponent(new Scenery { Drawing = "lane-rival", LowerEdge = -1.2f });
        _duel.World.Camera.Position = new Vector2(0, 3.06f);
        _duel.World.Camera.Zoom = 0.8f;
    }

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void EveryToolStandsInAPlaceOfItsOwnAndActs()
    {
        _duel.Own.Energy = 6;
        foreach (var card in (string[])["hx_ballista", "hx_caltrops", "hx_tower", "hx_ray", "hx_totem", "hx_doll", "hx_smoke"])
            _duel.Own.Buy(card);
        _duel.Own.Send("mmrm");
        _duel.Rival.Send("mr");
        _duel.World.Snap("hex-tools", 1080, 1920);
        _duel.StartWave();
        _duel.World.Run(0.15f);
        _duel.World.Snap("hex-tools-wave", 1080, 1920);
        _duel.World.Run(1);
        _duel.Own.Hero.StartTurn();
        for (var picture = 0; picture < 4; picture++)
        {
            _duel.World.Run(0.1f);
            _duel.World.Snap($"hex-tools-turn-{picture}", 1080, 1920);
        }
    }

    /// <summary>
    /// Six pictures are taken 0.2 seconds apart, and the purchase passes only 0.1 seconds so that
    /// the first of them still catches the trails.
    /// </summary>
    [Theory]
    [InlineData("hx_porridge")]
    [InlineData("hx_gym")]
    [InlineData("hx_bell")]
    [InlineData("hx_hedgehog")]
    [InlineData("hx_cold")]
    [InlineData("hx_pepper")]
    public void TrailsFlyFromTheCardToWhatItChanges(string card)
    {
        _duel.Own.Energy = 4;
        _duel.Own.Send("mr");
        _duel.Rival.Send("mrmm");
        _duel.Own.Buy(card, seconds: 0.1f);
        for (var picture = 0; picture < 6; picture++)
        {
            _duel.World.Snap($"{card}-{picture}", 1080, 1920);
            _duel.World.Run(0.2f);
        }

        _duel.StartWave();
        _duel.World.Run(0.3f);
        // The hit that sets the card off lands on the first soldier, but for hx_hedgehog on the
        // second, so at least two soldiers must stand by then.
        _duel.Own.Hit(_duel.Own.Soldiers[card == "hx_hedgehog" ? 1 : 0], _duel.Own.Hero, 10);
        _duel.World.Run(0.15f);
        _duel.World.Snap($"{card}-wave", 1080, 1920);
    }
}
