/*
 * Plays the offer to revive after a lost fight through the real panel, pressing its buttons as a
 * player would. Offer sets how many revives are already used, opens the panel and passes two
 * callbacks, one counting into _revives and one setting _isClosed. The tests then run the world
 * until the panel reports that it closed, and compare revives, diamonds and elapsed real time.
 * _isClosed is reset at each Offer but _revives is not, so it adds up over the offers within one
 * test.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;

namespace Brimvale.Desktop.Tests;

public sealed class ReviveOfferTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 5);
    int _revives;
    bool _isClosed;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 20)]
    public void TheOfferRunsOutInRealTimeAndOnlyTheFirstHasAVideo(int revivesUsed, float seconds)
    {
        // With game time at a stop, a countdown on the game clock would never end, so RunUntil
        // returning shows that real time drives it.
        _game.World.Clock.TimeScale = 0;
        // Read before Offer, whose half second therefore belongs to the 10 or 20 seconds measured.
        var openedAt = _game.World.Clock.RealTime;
        Offer(revivesUsed);
        Assert.Equal(revivesUsed == 0, _game.Player.Sees("video"));

        _game.RunUntil(() => _isClosed);
        Assert.Equal(seconds, _game.World.Clock.RealTime - openedAt, 0.3);
        Assert.Equal(0, _revives);
    }

    [Fact]
    public void TheCountdownWaitsForTheVideo()
    {
        Offer(revivesUsed: 0);
        _game.World.Run(4);
        _game.Player.Press("video");
        _game.RunUntil(() => _isClosed);
        Assert.Equal(1, _revives);
    }

    [Fact]
    public void TheCountdownStandsStillBehindTheDebuggerAndABreakThatIsLeft()
    {
        Offer(revivesUsed: 0);
        // 0.5 + 6 + 2.5 + 3.5 is 12.5 seconds, more than the 10 of a first offer. The panel can
        // only still be open if the held 6 and the 2.5 of the video don't count, which leaves 4.
        using (_game.World.Clock.Hold()) _game.World.Run(6);
        _game.Player.Press("video");
        _game.World.Run(2.5f);
        _game.Player.Press("leave");
        _game.World.Run(3.5f);
        Assert.False(_isClosed);

        _game.RunUntil(() => _isClosed);
        Assert.Equal(0, _revives);
    }

    [Fact]
    public void DiamondsAreTakenOnlyIfTheyAreEnoughAndThePriceRises()
    {
        var diamonds = _game.Get<IDiamondsService>();
        // The first revive takes 50 and leaves 70. The second costs more than that, so "pay" leads
        // to a screen that has to be closed, and the offer then runs out with the 70 untouched.
        diamonds.SetAmount(120);
        for (var fall = 0; fall < 2; fall++)
        {
            Offer(revivesUsed: fall);
            _game.Player.Press("pay");
            if (fall == 1) _game.Player.PressWhenReady("close");
            _game.RunUntil(() => _isClosed);
        }

        Assert.Equal((1, 70), (_revives, diamonds.GetAmount()));
    }

    [Theory]
    [InlineData("pay", 1)]
    [InlineData("later", 0)]
    [InlineData("cancel", 0)]
    public void MissingDiamondsAreOfferedAndTheCountdownWaitsForTheStore(string answer, int revives)
    {
        _game.Get<IDiamondsService>().SetAmount(0);
        Offer(revivesUsed: 1);
        _game.Player.Press("pay");
        // The two waits make 24 seconds, longer than the 20 of a second offer, so the countdown
        // has to stand still in the store and at the question of payment.
        _game.World.Run(12);
        _game.Player.Press("buyPack");
        _game.World.Run(12);
        Assert.False(_isClosed);

        _game.Player.Press(answer);
        _game.RunUntil(() =>
        {
            // The condition moves the world itself, so that each look at the buttons comes a
            // second after the last press. Ways out of the store go first; "pay" is pressed again
            // only where a revive is expected, and otherwise the countdown runs out.
            _game.World.Run(1);
            var wayOn = new[] { "next", "continue", "close" }.FirstOrDefault(_game.Player.CanPress);
            if (wayOn != null) _game.Player.Press(wayOn);
            else if (revives > 0 && _game.Player.CanPress("pay")) _game.Player.Press("pay");
            return _isClosed;
        });
        // The bought pack covers the price with 30 to spare; without a purchase both numbers are
        // 0.
        Assert.Equal((revives, revives * 30), (_revives, _game.Get<IDiamondsService>().GetAmount()));
    }

    [Fact]
    public void DiamondsThatDoNotSufficeStartTheWholeCountdownAnew()
    {
        var diamonds = _game.Get<IDiamondsService>();
        diamonds.SetAmount(0);
        Offer(revivesUsed: 1);
        foreach (var button in (string[])["pay", "buyPack", "pay"])
        {
            _game.Player.Press(button);
            _game.World.Run(1);
        }

        var boughtAt = 0.0;
        _game.RunUntil(() =>
        {
            if (new[] { "next", "continue", "close" }.FirstOrDefault(_game.Player.CanPress) is { } wayOn)
            {
                // Emptied before the store is left, so that the purchase doesn't suffice and the
                // offer goes on counting. boughtAt is written at each way on, so the last one
                // counts.
                diamonds.SetAmount(0);
                _game.Player.Press(wayOn);
                boughtAt = _game.World.Clock.RealTime;
            }

            return _isClosed;
        });
        Assert.Equal(20, _game.World.Clock.RealTime - boughtAt, 1.0);
    }

    void Offer(int revivesUsed)
    {
        var battle = _game.Get<IMainChaptersBattleService>();
        battle.SetReviveUsedCount(revivesUsed);
        _isClosed = false;
        _game.Get<IPanelService>().Open<IRevivePanel>(new RevivePanelData(battle, true, () => _revives++, () => _isClosed = true));
        _game.World.Run(0.5f);
    }
}
