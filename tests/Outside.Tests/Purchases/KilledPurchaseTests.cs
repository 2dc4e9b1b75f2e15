/*
 * Checks that a purchase is granted exactly once wherever the game is cut off. One run buys
 * diamonds and copies its folder at several moments, and further copies are torn by hand between
 * two saves. Every copy is then started twice and its diamonds counted. A second test lets the
 * game quit at the purchase sheet instead and starts the same folder again.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Desktop.Outside;
using Brimvale.Features.Saves;
using static Brimvale.Outside.Tests.Purchases.Shopping;

namespace Brimvale.Outside.Tests.Purchases;

/// <summary>A killed game leaves what is on the disk at that moment, so each death is a copy of the folder in mid-purchase.</summary>
public sealed class KilledPurchaseTests : IDisposable
{
    readonly TemporaryFolder _root = new();

    public void Dispose() => _root.Dispose();

    [Fact]
    public void WhereverTheGameDiesThePurchaseIsGrantedExactlyOnce()
    {
        long before;
        using (var game = Start("game"))
        {
            before = game.DiamondsHeld();
            // Here the money is taken, but neither goods nor receipt have been dealt with.
            game.Get<TestStore>().Paid += _ => Copy("game", "paid");

            // The service says so before the purchase module asks the same, so this copy is taken just before the receipt is finished.
            game.Get<IIAPService>().OnPurchaseCompleted += _ => game.Get<IDataHandler>().WhenSavedLocally(() => Copy("game", "saved"));
            // No choice is given, so the sheet stays open and "asking" is copied before anything
            // is paid.
            game.Buy(Diamonds);
            WaitForSaves(game);
            Copy("game", "asking");
            game.Player.PressWhenReady("pay");
            // The pattern matches a list of exactly one receipt, and that one finished.
            game.WaitFor(() => game.Receipts() is [EReceiptState.Finished]);
            WaitForSaves(game);
            Copy("game", "finished");
        }
        // Confirms that the copy came in time: the goods are saved while the receipt still says
        // Paid. A start from here must not grant them again.
        Assert.Contains("Paid", File.ReadAllText(Path.Combine(PathOf("saved"), "publisher", ReceiptBook.FileName)));

        List<string> deaths = [Tear(published: null), Tear("DiamondsData"), Tear("IAPData"), "paid", "saved", "finished"];
        AssertHoldsAtEveryStart("asking", before);
        foreach (var death in deaths) AssertHoldsAtEveryStart(death, before + PlainGoods.Diamonds);
    }

    /// <summary>
    /// "later" is paid after the game has gone, so like "pay" it is due at the next start. With
    /// null the sheet is left unanswered and nothing is owed.
    /// </summary>
    [Theory]
    [InlineData("pay", PlainGoods.Diamonds)]
    [InlineData("later", PlainGoods.Diamonds)]
    [InlineData(null, 0)]
    public void QuittingAtTheSheetLosesNothingThatWasOrdered(string? choice, int due)
    {
        long before;
        using (var game = Start("game"))
        {
            before = game.DiamondsHeld();
            game.Get<TestStore>().QuitsRightAfterPaying = true;
            game.Buy(Diamonds, choice);
            Assert.Equal(choice == "pay", game.World.Application.HasQuit);
            // Even a paid order has not been granted yet when this run ends, so the diamonds must
            // come from the next start.
            Assert.Equal(before, game.DiamondsHeld());
        }

        AssertHoldsAtEveryStart("game", before + due);
    }

    /// <summary>
    /// Waits until the local save has been written, so that a copy taken next holds the current
    /// state.
    /// </summary>
    static void WaitForSaves(TestGame game)
    {
        var isSaved = false;
        game.Get<IDataHandler>().WhenSavedLocally(() => isSaved = true);
        game.WaitFor(() => isSaved);
    }

    string PathOf(string name) => Path.Combine(_root.Path, name);

    TestGame Start(string folder)
    {
        var game = new TestGame(dataFolder: PathOf(folder)).AtHome(chaptersWon: 2);
        game.World.Run(1);
        return game;
    }

    void AssertHoldsAtEveryStart(string folder, long diamonds)
    {
        // The first start has to grant what is still owed, the second must not grant it again.
        for (var start = 1; start <= 2; start++)
        {
            using var game = Start(folder);
            WaitForSaves(game);
            // Folder and start are compared with themselves so that a failure names them.
            Assert.Equal((folder, start, diamonds), (folder, start, game.DiamondsHeld()));
            Assert.DoesNotContain(EReceiptState.Paid, game.Receipts());
        }
    }

    /// <summary>The disk when the goods and the journal are drafted, and at most one of them is published.</summary>
    string Tear(string? published)
    {
        var name = $"torn-{published}";
        // The base is the state just after paying. The drafts laid over it come from "saved",
        // where the goods are already in.
        Copy("paid", name);
        var (torn, whole) = (SavesIn(name), SavesIn("saved"));
        string[] keys = ["DiamondsData", "IAPData"];
        foreach (var key in keys) torn.WriteDraft(key, whole.Read(key, _ => null, out _)!);
        // With null neither draft is published, as if the game had died before the first.
        if (published == null) return name;
        // The batch names both keys but just one is published, which leaves the goods and the
        // journal out of step until the next start settles it.
        torn.BeginBatch(keys);
        torn.Publish(published);
        return name;
    }

    /// <summary>
    /// Single demands exactly one save folder, and any trouble SaveFiles reports fails the test.
    /// </summary>
    SaveFiles SavesIn(string folder) => new(Directory.GetDirectories(PathOf(folder), "BackendLocal_*").Single(), Assert.Fail);

    void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(PathOf(from), "*", SearchOption.AllDirectories))
        {
            // Just saves and JSON files are taken along. The play log ends in .jsonl and stays
            // behind.
            if (Path.GetExtension(file) is not (".data" or ".json")) continue;
            var copy = Path.Combine(PathOf(to), Path.GetRelativePath(PathOf(from), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Copying over an existing file throws, so each target name can be used once. A second
            // Paid event would fail here.
            File.Copy(file, copy);
        }
    }
}
