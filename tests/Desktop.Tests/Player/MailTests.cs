/*
 * Checks letters and server gifts through claims, deletions, merges and restarts of the game. The
 * folder and the PostOffice belong to the test, not to the game, so saved mail and the server's
 * state outlive Restart, which replaces `_game`. PostOffice records each claim and leaves it open
 * until the test calls Succeed or Fail, which lets a test stop the game between question and
 * answer. Errors logged by a game fail the test when that game is ended.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.Features.Mail;

namespace Brimvale.Desktop.Tests;

public sealed class MailTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly PostOffice _post = new();
    TestGame _game;

    /// <summary>
    /// Start needs the folder and the post office, whose field initialisers have run by the time
    /// the constructor body does.
    /// </summary>
    public MailTests() => _game = Start();

    /// <summary>
    /// Read anew on each use, because a service kept from before a restart would belong to the
    /// disposed game.
    /// </summary>
    IMailService Mail => _game.Get<IMailService>();
    IDateTimeService Time => _game.Get<IDateTimeService>();

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void ALetterOutlastsARestartPaysOnceAndNeverComesBack()
    {
        Send("old", daysAgo: 2, diamonds: 5);
        Send("new", daysAgo: 1, diamonds: 20);
        // A GUID already in the box is not taken again: the balance later is 20, not 999.
        Send("new", daysAgo: 0, diamonds: 999);
        Restart();
        Assert.Equal(["new", "old"], Mail.GetLetters().Select(letter => letter.GetGUID()));
        var letter = Mail.GetLetters()[0];
        Assert.Equal("Season 4 is over", letter.GetTitle());

        // The second pass claims the same letter again and must add nothing, or the balance would
        // be 40.
        for (var time = 0; time < 2; time++)
        {
            letter.Claim((List<IRewardInfo> _) => { });
            Mail.ReadLetter(letter);
        }
        Restart();
        Assert.Equal(20, _game.Get<IDiamondsService>().GetAmount());
        Assert.Equal("old", Assert.Single(Mail.GetUnclaimedLetters()).GetGUID());

        Mail.DeleteAllLetters();
        // A deleted GUID is remembered, so sending it again brings no letter and no notice.
        Send("old", daysAgo: 0, diamonds: 5);
        Assert.False(Mail.ShouldNotify());
    }

    [Fact]
    public void ALetterThatAPanelStillHoldsPaysNothingOnceItIsDeleted()
    {
        Send("held", daysAgo: 0, diamonds: 5);
        var held = Mail.GetLetters()[0];
        Mail.DeleteAllLetters();
        // The callback fails the test if the deleted letter still pays.
        held.Claim((List<IReward> _) => Assert.Fail("Paid after its deletion."));
    }

    [Fact]
    public void ALetterKeepsForAHundredDays()
    {
        Send("stale", daysAgo: 101, diamonds: 5);
        Send("fresh", daysAgo: 99, diamonds: 5);
        var deletions = 0;
        Mail.OnMailDeleted += () => deletions++;
        // "fresh" is now 99 days and 23 hours old, one hour inside the limit; the next hour brings
        // it to exactly 100 days and removes it.
        Time.AddHours(23);
        _game.World.Run(2);
        Assert.Equal((true, 0), (Mail.ShouldNotify(), deletions));

        Time.AddHours(1);
        _game.World.Run(2);
        Assert.Equal((false, 1), (Mail.ShouldNotify(), deletions));

        // The date was wrong, and the prize is still to be had.
        Time.AddHours(-25);
        _game.World.Run(2);
        // The clock is now one hour behind its start, so "fresh" is under 99 days old and returns,
        // while "stale" at 100 days and 23 hours stays away. Deletion by age is therefore not
        // final, unlike deletion by the player.
        Assert.Equal("fresh", Assert.Single(Mail.GetUnclaimedLetters()).GetGUID());
    }

    [Fact]
    public async Task ClaimingAllPaysWhatCanBeHadAndAsksOnceForEachGift()
    {
        Send("saved", daysAgo: 1, diamonds: 5);
        Restart();
        Assert.Single(Mail.GetLetters());
        _post.Deliver("kind", "lost");
        // The server's message holds a brace and a tag on purpose: it must be shown as plain text,
        // not read as a format or as markup.
        Assert.Equal(Text.Escape("{ <b>"), Mail.GetLetters().Find(letter => letter.GetGUID() == "kind")!.GetDescription());

        var all = Mail.ClaimAllLettersRewardsAsync();
        // "kind" is already being asked for, so this claim must neither pay nor send a third
        // question.
        Mail.ClaimLetterRewards(Mail.GetLetters().Find(letter => letter.GetGUID() == "kind"), _ => Assert.Fail("Paid twice."));
        AwaitClaims(2);
        Assert.Equal((2, 3), (_post.Claims.Count, Mail.GetUnclaimedLetters().Count));
        foreach (var (id, succeed, fail) in _post.Claims) (id == "kind" ? succeed : fail)();
        _game.RunUntil(() => all.IsCompleted);

        // The saved letter and "kind" pay, two rewards in all; "lost" failed and can be claimed
        // again.
        Assert.Equal(2, (await all).Count);
        Assert.Equal("lost", Assert.Single(Mail.GetUnclaimedLetters()).GetGUID());
    }

    [Fact]
    public void AGiftWhoseAnswerWasLostStaysThoughTheServerNoLongerListsIt()
    {
        _post.Deliver("asked", "taken");
        Mail.ClaimLetterRewards(Mail.GetLetters().Find(letter => letter.GetGUID() == "asked"), _ => Assert.Fail("Paid unanswered."));
        AwaitClaims(1);
        _post.Claims[0].Fail();
        // The server now lists nothing. "taken", never asked for, disappears, but "asked" stays
        // because its grant may have gone through unheard.
        _post.Deliver();

        List<IReward> paid = [];
        Mail.ClaimLetterRewards(Assert.Single(Mail.GetLetters()), paid.AddRange);
        AwaitClaims(2);
        _post.Claims[1].Succeed();
        Assert.Single(paid);
    }

    [Fact]
    public async Task AGiftThatWasGrantedWhileAnotherIsStillAskedForOutlastsTheEndOfTheGame()
    {
        _post.Deliver("granted", "slow", "refused");
        _ = Mail.ClaimAllLettersRewardsAsync();
        AwaitClaims(3);
        _post.Claims.Find(claim => claim.Id == "granted").Succeed();
        // Marks the failure that follows as a refusal, so this gift is dropped where an
        // unexplained failure would keep it.
        _post.Refused.Add("refused");
        _post.Claims.Find(claim => claim.Id == "refused").Fail();
        // The game ends while "slow" is unanswered, so "granted" has been allowed by the server
        // but must still be there to claim afterwards.
        Restart();
        _post.Deliver();
        Assert.Equal(["granted", "slow"], Mail.GetUnclaimedLetters().Select(letter => letter.GetGUID()).Order());

        // Cleared so that AwaitClaims counts only the new game's questions; both gifts are asked
        // for again.
        _post.Claims.Clear();
        var all = Mail.ClaimAllLettersRewardsAsync();
        AwaitClaims(2);
        foreach (var claim in _post.Claims) claim.Succeed();
        Assert.Equal(2, (await all).Count);
        Restart();
        Assert.Empty(Mail.GetLetters());
    }

    /// <summary>
    /// Claimed outranks Read and Unread whichever copy holds it, so a merge can't make a paid
    /// letter payable again.
    /// </summary>
    [Theory]
    [InlineData(LetterStatus.Read, LetterStatus.Claimed)]
    [InlineData(LetterStatus.Claimed, LetterStatus.Unread)]
    public void OfTwoCopiesOfALetterTheOneFurtherOnCounts(LetterStatus own, LetterStatus other)
    {
        var data = new MailData { LetterInfos = [new() { GUID = "a", Status = own }], DeletedLetters = ["x"] };
        data.MergeWith(new MailData { LetterInfos = [new() { GUID = "a", Status = other }, new() { GUID = "b" }], DeletedLetters = ["y"] });

        Assert.Equal([LetterStatus.Claimed, LetterStatus.Unread], data.LetterInfos.Select(letter => letter.Status));
        Assert.Equal(["x", "y"], data.DeletedLetters);
    }

    TestGame Start() => new TestGame(dataFolder: _folder.Path, bind: services =>
    {
        // The gift service and its rewards are replaced by fakes; each gift pays 7 diamonds
        // whatever it contains. The list is built on each call because Diamonds reads `_game`,
        // which is not set until Start has returned.
        services.BindInstance(_post.Service);
        services.BindInstance(Answering.As<IGiftRewards>((_, _) => new List<IReward> { Diamonds(7) }));
    }).SavesLoaded();

    void Restart()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
        _game = Start();
    }

    /// <summary>The server is asked when the letter is on the disk, which takes real time.</summary>
    void AwaitClaims(int count) => _game.RunUntil(() =>
    {
        Thread.Sleep(1);
        // The count must match exactly, so one claim too many is never accepted as done.
        return _post.Claims.Count == count;
    });

    IReward Diamonds(int amount) => _game.Get<IRewardsService>().CreateDiamondsReward(amount);

    void Send(string guid, int daysAgo, int diamonds) => Mail.CreateLetter(guid,
        _game.Get<ILetterTemplateProvider>().GetTrophyPassSeasonEndTemplate(4), Time.ServerNow.AddDays(-daysAgo), [Diamonds(diamonds)]);

    /// <summary>A server that answers only when the test says so.</summary>
    sealed class PostOffice
    {
        static readonly long SentAt = new DateTimeOffset(2026, 3, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();

        List<IGiftInfo> _gifts = [];
        /// <summary>
        /// Handed over by the game when it calls RefreshGifts. Deliver needs it, so a game must
        /// have asked at least once; after a restart the new game's callback takes its place.
        /// </summary>
        Action? _onRefreshed;

        public List<(string Id, Action Succeed, Action Fail)> Claims { get; } = [];

        public HashSet<string> Refused { get; } = [];

        public IGiftService Service => Answering.As<IGiftService>((call, arguments) =>
        {
            if (call == "RefreshGifts") _onRefreshed = (Action?)arguments[0];
            // A claim is recognised by the types of its arguments, not by the name of the call,
            // and is stored under the first id of its list.
            if (arguments is [List<string> ids, Action succeed, Action fail, _]) Claims.Add((ids[0], succeed, fail));
            return call switch { "GetGifts" => _gifts, "WasRefused" => Refused.Contains((string)arguments[0]!), _ => null };
        });

        public void Deliver(params string[] ids)
        {
            // Replaces the whole list, so Deliver without ids means that the server lists no
            // gifts.
            _gifts = [.. ids.Select(id => new Gift(id, "{ <b>", SentAt, new Dictionary<string, int>()))];
            _onRefreshed!();
        }
    }

    sealed record Gift(string Id, string? Message, long SentAtUnixSecs, IReadOnlyDictionary<string, int> Items, long ClaimedAtUnixSecs = 0,
        EGiftType Type = default, IGiftPurchaseData? PurchaseData = null) : IGiftInfo;
}
