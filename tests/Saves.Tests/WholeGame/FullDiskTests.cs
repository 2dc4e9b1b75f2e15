/*
 * Checks that a purchase is saved as a whole or not at all when one of its documents cannot be
 * written. A directory with the name of the card document's draft makes that write fail, while the
 * coins could still be saved. The game then offers to quit or go on, and the tests compare coins
 * and card level in memory with those after a restart.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Core.Constants;
using Brimvale.Features.CardUpgrades;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A disk on which some of a frame's documents still fit. A folder in the place of a draft stands for the full disk.</summary>
public sealed class FullDiskTests : IDisposable
{
    readonly Machine _machine = new Machine(server: null).Start(chaptersWon: 1);

    /// <summary>
    /// Looked up at each use, so after a restart it is the card of the newly loaded save.
    /// </summary>
    ICardUpgradeServiceItem Card => _machine.Get<ICardUpgradeService>().GetUnlockedItems()[0];
    (BigInteger Coins, int Level) Held => (_machine.Coins.GetAmount(), Card.Level);

    public void Dispose() => _machine.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APriceIsNotSavedWithoutItsGoodsAndThePlayerHearsOfIt(bool hasRoomLater)
    {
        _machine.Coins.AddAmount(1000);
        Card.AddShards(1000);
        // The coins and shards must be on disk before the obstacle appears, as they are the state
        // to fall back to.
        _machine.WaitForFiles();
        var before = Held;
        var obstacle = Directory.CreateDirectory(_machine.FileOf(nameof(CardUpgradeDatas)) + ".temp");

        Card.TryLevelUp(null, default(EAnalyticsPlacementType));
        var after = Held;
        // In memory the price is paid and the level gained at once, whatever the disk does.
        Assert.True(after.Coins < before.Coins && after.Level > before.Level);
        _machine.Until(() => _machine.Game.Player.CanPress("quit"), stepSeconds: 0.05f);
        _machine.Game.Player.Press("goOn");
        if (hasRoomLater)
        {
            obstacle.Delete();
            _machine.Until(() => _machine.Game.Player.CanPress("goOn"), stepSeconds: 0.05f);
            Assert.False(_machine.Game.Player.Sees("quit"));
            Assert.Empty(_machine.Game.Player.OverflowingTexts);
        }
        _machine.Close();
        // The obstacle goes only after closing, so the last attempt to save still fails, but the
        // next start is not hindered.
        if (!hasRoomLater) obstacle.Delete();

        _machine.Start();
        // Without room both values must be the old ones; new coins with the old level would mean a
        // price paid for nothing.
        Assert.Equal(hasRoomLater ? after : before, Held);
    }

    // As after a change of language, or of what another device has done.
    [Fact]
    public void WhoPlaysOnKeepsWhatTheDiskRefusesWhenAllSavesAreLoadedAnew()
    {
        _machine.Coins.AddAmount(1000);
        Card.AddShards(1000);
        _machine.WaitForFiles();
        var obstacle = Directory.CreateDirectory(_machine.FileOf(nameof(CardUpgradeDatas)) + ".temp");
        Card.TryLevelUp(null, default(EAnalyticsPlacementType));
        var after = Held;
        _machine.Until(() => _machine.Game.Player.CanPress("goOn"), stepSeconds: 0.05f);
        _machine.Game.Player.Press("goOn");

        // The scene has the same name before and after the reload, so a different panel service is
        // what shows that the menu was built anew.
        var home = _machine.Get<IPanelService>();
        _machine.Get<IGameFlowService>().ReloadMainMenu();
        _machine.Until(() => _machine.Game.Scene == ScenesNames.MAIN_MENU && _machine.Get<IPanelService>() != home, stepSeconds: 0.05f);
        Assert.Equal(after, Held);

        obstacle.Delete();
        _machine.Until(() => _machine.Game.Player.CanPress("goOn"), stepSeconds: 0.05f);
        // The restart in the first element happens before Card is read, so both values come from
        // disk.
        Assert.Equal(after, (_machine.Start().Coins.GetAmount(), Card.Level));
    }
}
