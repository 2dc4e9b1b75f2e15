/*
 * Runs the game against a server of its own whose live documents are copies in a temporary folder,
 * so a test can rewrite them freely. Serve replaces a document, and the next Start of the machine
 * shows what the game makes of it. BeginExperiment serves the settings with their commented-out
 * experiment switched on, and _label decides which group the player falls into. Other tests use
 * the same server for news, the event calendar, configurations and what one player can read of
 * another. The last test needs no server and looks only at the built-in schedule.
 */
using BackendHttp;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PatchNote;
using Brimvale.Common.Players;
using Brimvale.Common.Time;
using Brimvale.Engine.Storage;
using Brimvale.GameServer;
using Zarnok.Analytics;
using Zarnok.Backend.Server;
using Zarnok.Dialwise.Core;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The whole game on a server that hands out a copy of the designers' documents.</summary>
public sealed class ServedDocumentTests : IAsyncDisposable
{
    /// <summary>
    /// Full class names are the keys under Items in the settings document.
    /// </summary>
    const string Board = "Brimvale.Common.GameConfigs.Configs.BounceAndCollectSpeedUpConfig";
    const string Pace = "Brimvale.Common.GameConfigs.Configs.GameSpeedUpConfig";

    readonly TemporaryFolder _folder = new();
    readonly GameServerHost _host;
    readonly Machine _machine;
    string _label = "a";
    /// <summary>
    /// Counts the writes made by Serve, which derives each file's time from it.
    /// </summary>
    int _edits;

    public ServedDocumentTests()
    {
        Directory.CreateDirectory(_folder.Path);
        // The documents must be in place before the host starts on this folder.
        foreach (var file in ContentFolder.Locate().Files("live", "live-*.json")) Serve(Path.GetFileName(file), File.ReadAllText(file));
        // The store lies inside the temporary folder too, so nothing outlives the test. Debug
        // calls are allowed because the tests below schedule, end and nest containers through
        // them.
        _host = GameServerHost.Start(new GameServerSettings(Path.Combine(_folder.Path, "store"), GameServerSettings.NewKey())
        {
            LiveFolder = _folder.Path,
            AllowsDebugCalls = true,
        });
        // A constructor cannot await, so it blocks until the host is up.
        _host.Started.Wait();
        // The lambda reads _label when it runs, not when it is made, so a test can change the
        // label and then call Start to become another player.
        _machine = new Machine(_host)
        {
            Bind = services => services.Resolve<IStoredSettings>().SetString(AnalyticsUserIdHelper.Key, _label),
        };
    }

    BounceAndCollectSpeedUpConfig Hurry => _machine.Get<GameConfig>().BounceAndCollectSpeedUpConfig;

    public async ValueTask DisposeAsync()
    {
        // Order matters: the machine talks to the host, and the host keeps its store in the
        // folder.
        _machine.Dispose();
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Fact]
    public void NobodyIsInAnExperimentUntilTheExampleLosesItsSlashes()
    {
        Assert.Equal("", _machine.Start().Get<DialwiseManager>().Configuration.Segmentation.MainCohortName);
        Assert.Equal(4, Hurry.DelayBeforeAcceration);

        BeginExperiment();
        _machine.Start().Game.ThrowOnErrors();
        Assert.Equal((3, 2.5f, true), (Hurry.DelayBeforeAcceration, Hurry.TimeMultiplierValue, Hurry.Enabled));
        Assert.False(_machine.Get<GameConfig>().AdsConditionConfig.ShowInterstitials);
        Assert.Equal(0, _machine.Get<AnalyticsManager>().Config.fileIntervalInSeconds);

        // The label alone moves the player to the other group, whose delay stays at the usual 4
        // seconds.
        _label = "b";
        Assert.Equal("Steady", _machine.Start().Get<DialwiseManager>().Configuration.Segmentation.MainCohortName);
        Assert.Equal(4, Hurry.DelayBeforeAcceration);

        // The label is still "b", yet the delay becomes 3: a stored choice of variant outweighs
        // the one drawn from the label.
        _machine.Get<DialwisePersistentData>().Save(new("board-hurry"), new("board-hurry-brisk"));
        _machine.Start();
        Assert.Equal(3, Hurry.DelayBeforeAcceration);
    }

    [Fact]
    public void TheLastGoodConfigurationStaysWhateverComesLater()
    {
        BeginExperiment();
        _machine.Start();
        // Each entry spoils the document in one place. The last closes the board's object, leaving
        // it valid, and puts the fault into the other class: { AccelerationDuration: 9, },
        // 'GameSpeedUpConfig': { BattleModesWhereSpeedUpIsEnabled: '' }, with the class name
        // shortened here.
        foreach (var members in new[]
        {
            "DelayBeforeAcceration: 'soon'", "Enabled: null", "TimeMultiplierValue: 'NaN'",
            "}, '" + Pace + "': { BattleModesWhereSpeedUpIsEnabled: ''",
        })
        {
            Serve("live-settings.json", "{ Items: { '" + Board + "': { AccelerationDuration: 9, " + members + " } } }");
            Assert.Contains(_machine.Start().Game.Log.Messages,
                line => line.Contains("/api/settings is not used") && line.Contains("Path"));
            // A duration of 2 and not the served 9 shows that one bad member rejects the whole
            // document, not just itself.
            Assert.Equal((3, 2), (Hurry.DelayBeforeAcceration, Hurry.AccelerationDuration));
        }
        // Without a server the configuration can only come from what the game kept itself.
        _machine.Server = null;
        _machine.Start().Game.ThrowOnErrors();
        Assert.Equal(3, Hurry.DelayBeforeAcceration);
    }

    [Fact]
    public void OnlyTheListedClassesAreMade()
    {
        // The first key names a real .NET class that is no configuration, and the '$type' tries to
        // swap the class of a valid item. The first is reported and skipped; the second is
        // ignored, since Enabled still arrives in the board's own class.
        Serve("live-settings.json",
            "{ Items: { 'System.Text.StringBuilder': {}, '" + Board + "': { '$type': 'System.Version', Enabled: false } } }");
        Assert.Contains(_machine.Start().Game.Log.Messages, line => line.Contains("no class \"System.Text.StringBuilder\""));
        Assert.False(Hurry.Enabled);
    }

    [Fact]
    public void TheNewsAreDrawnAsPlainWordsAndOutlastTheServer()
    {
        // The title carries a tag and a placeholder that must appear letter for letter, and the
        // icon's odd path must not raise an error.
        Serve("live-news.json",
            "{ releases: [{ version: '1.1', title: '<b>Hay {0}', lines: [{ icon: '../x', text: 'news.first.open' }] }] }");
        // The server has to come first: the pass without it can only show news kept from the pass
        // before.
        foreach (var server in new[] { _host, null })
        {
            _machine.Server = server;
            _machine.Start(chaptersWon: 1).Get<IPatchNoteService>().OpenWebViewPopup();
            _machine.Until(() => _machine.Game.Player.VisibleTexts.Contains("<b>Hay {0}"), stepSeconds: 0.02f);
            Assert.Contains("The road begins at the mill. Mind the rats.", _machine.Game.Player.VisibleTexts);
            _machine.Game.ThrowOnErrors();
        }
    }

    [Fact]
    public void AClassWithoutItemsGivesItsBuiltInOne()
    {
        // An array gives one class several items, and their order is kept.
        Serve("live-settings.json", "{ Items: { '" + Board + "': [{ AccelerationDuration: 7 }, { AccelerationDuration: 8 }] } }");
        var sdk = _machine.Start().Get<Zarnok.Pemberkit>();

        Assert.Equal([7, 8], sdk.GetItemsOrDefaults<BounceAndCollectSpeedUpConfig>().Select(item => item.AccelerationDuration));
        // Only the two served items count; built-in defaults are not among them.
        Assert.Equal(2, sdk.GetSubclassesItems<object>().Count);
        // GetItems stays empty for a class the document leaves out, while GetItemsOrDefaults fills
        // in exactly one built-in item.
        Assert.Empty(sdk.GetItems<AdsConditionConfig>());
        Assert.False(Assert.Single(sdk.GetItemsOrDefaults<AdsConditionConfig>()).ShowInterstitials);
    }

    [Fact]
    public void TheNewsAreUnreadFromTheFirstBattlesEndUntilTheyAreOpened()
    {
        var news = _machine.Start().Get<IPatchNoteService>();
        Assert.False(news.CanShowPatchNote());
        // A new player has nothing unread; returning to the menu from a first battle is what
        // changes the answer.
        _machine.PlayToBoard(1);
        _machine.Get<IGameFlowService>().GoToMainMenuFromBattle();
        _machine.Game.World.Run(3);
        Assert.True(news.CanShowPatchNote());
        news.OpenWebViewPopup();
        Assert.False(news.CanShowPatchNote());
    }

    [Fact]
    public void ATesterKeepsConfigurationsAndNestsContainers()
    {
        var client = _machine.Start().Get<BackendServer>().Client!;
        // Sent without an id, the configuration comes back with one. Sending that same object
        // again replaces the entry instead of adding a second, hence the Single below.
        var config = _machine.Await(client.FeatureInstanceUpsertConfigAsync(new() { Config = new() { FeatureId = "fair" } })).Config!;
        config.Value = "wet";
        _machine.Await(client.FeatureInstanceUpsertConfigAsync(new() { Config = config }));
        Assert.Equal("wet", Assert.Single(Configs()).Value);
        _machine.Await(client.FeatureInstanceDeleteConfigAsync(new() { ConfigId = config.Id }));
        Assert.Empty(Configs());

        _machine.Await(client.FeatureInstanceDebugSetParentAsync(new() { ContainerIds = ["high-score"], ParentContainerId = "season" }));
        // Only the named container gets the parent; the others must keep an empty one.
        Assert.All(_machine.Await(client.FeatureInstanceListAsync(new())).Instances!,
            run => Assert.Equal(run.ContainerId == "high-score" ? "season" : "", run.ParentContainerId));

        List<FeatureInstanceConfig> Configs() =>
            _machine.Await(client.FeatureInstanceGetConfigsAsync(new() { FeatureId = "fair" })).Configs!;
    }

    [Fact]
    public void TheCalendarFollowsATesterAndIsKeptWhenTheServerFails()
    {
        var calendar = _machine.Start().Get<IBackendCalendarService>();
        var (client, updates, failures) = (_machine.Get<BackendServer>().Client!, 0, 0);
        // The handlers are attached only after the first instances have arrived, so this first
        // load is not counted.
        _machine.Until(() => calendar.GetAllTimedInstances().Count > 0, stepSeconds: 0.1f);
        calendar.OnInstancesUpdated += () => updates++;
        calendar.OnFetchFailed += () => failures++;
        Assert.Equal("guild-achievements", calendar.GetPermanentContainer("tolvat_guild_achievements")!.ContainerId);

        var added = _machine.Await(client.FeatureInstanceDebugScheduleContainerAsync(new() { FeatureId = "fair", DurationSecs = 7200 }));
        Refresh();
        Assert.Equal(BackendCalendarFeatureState.Running, calendar.GetTimedInstance("fair")!.State);
        // 7200 seconds are 120 minutes; the range leaves room for the time that passes between the
        // calls and for small differences between clocks.
        Assert.InRange((calendar.GetTimedInstance("fair")!.EndDate - _machine.Get<IDateTimeService>().ServerNow).TotalMinutes, 118, 121);

        _machine.Await(client.FeatureInstanceDebugEndAsync(new() { InstanceId = added.InstanceIds![0] }));
        Refresh();
        _machine.Line.State = ELine.Garbage;
        Refresh();
        // Two good refreshes, after scheduling and after ending, and one failed on garbage. The
        // state is still Finished, so a failure does not empty the calendar.
        Assert.Equal((2, 1, BackendCalendarFeatureState.Finished), (updates, failures, calendar.GetTimedInstance("fair")!.State));

        void Refresh()
        {
            // Success and failure both raise the sum, so the wait ends either way.
            var before = updates + failures;
            calendar.RequestRefresh();
            _machine.Until(() => updates + failures > before, stepSeconds: 0);
        }
    }

    [Fact]
    public void AnotherPlayerSeesTheProfileAndLittleOfTheSaves()
    {
        // The game sends its profile at the start, which must not overtake the new name.
        _machine.Start(chaptersWon: 3).Until(() => ShownName() == "Player", stepSeconds: 0);
        // The player has chosen no name yet; "Player" is only what the server shows for them.
        Assert.Equal("", _machine.Get<IUserInfoService>().GetPlayerUserInfo().Name);
        _machine.Get<IPlayerInfoService>().SetPlayerName("<size=900>Eve");
        _machine.Get<IUserInfoService>().UpdateServerPlayerProfile();
        _machine.Until(() => ShownName() != "Player", stepSeconds: 0);
        _machine.Coins.AddAmount(5);
        // The other player reads from the server, so the saves must have arrived there first.
        _machine.Sync();
        var id = _machine.Get<BackendServer>().UserId;

        // A second machine on the same host is a different player.
        using var other = new Machine(_host).Start();
        var profiles = other.Await(other.Get<BackendServer>().Client!.GetPlayerProfilesAsync(new GetPlayerProfilesReq { UserIds = [id] }));
        var seen = other.Get<IUserInfoService>().CreateRankedUserInfo(profiles.PlayerProfiles![id])!.GetUserInfo();
        // The opening bracket is dropped from the name, so the rest can no longer form a size tag
        // on another player's screen.
        Assert.Equal(("size=900>Eve", false, false), (seen.Name, seen.IsLocalPlayer, seen.HasGuild()));
        // Anchored at both ends: the top chapter and the equipped hero may come in either order,
        // but no further member of the document may be shown.
        Assert.Matches(
            """^\{"(TopCompletedChapterLevel":3|EquippedHeroId":"[^"]*"),"(TopCompletedChapterLevel":3|EquippedHeroId":"[^"]*")\}$""",
            Read("MainChapterData")!.Single().Value);
        Assert.Contains("\"DefinitionId\":\"Pip\"", Read("PetsData")!.Single().Value);
        // Coins are private, and asking for them spoils the whole request: even the chapter data,
        // readable on its own above, is not returned.
        Assert.Null(Read("MainChapterData", "CoinsData"));

        string? ShownName()
        {
            // Turns the callback into a task, so that Await can wait for it.
            var answer = new TaskCompletionSource<string?>();
            _machine.Get<IUserInfoBackendService>().GetPlayerProfile(shown => answer.SetResult(shown?.GetDisplayName()), onFailure: null);
            return _machine.Await(answer.Task);
        }

        Dictionary<string, string>? Read(params string[] keys)
        {
            // A failure is passed on as null, which sets it apart from an answer without entries.
            var answer = new TaskCompletionSource<Dictionary<string, string>?>();
            other.Get<IUserInfoBackendService>()
                .ReadOtherPlayerStorage(keys, id, (_, read) => answer.SetResult(read), () => answer.SetResult(null));
            return other.Await(answer.Task);
        }
    }

    [Fact]
    public void TheBuiltInScheduleComesRoundForEver()
    {
        using var game = new TestGame().SavesLoaded();
        var schedule = game.Get<ILiveOpsScheduleService>();
        // These dates follow from the test game's clock, so moving its starting day changes them.
        Assert.Equal(new DateTime(2026, 3, 2), schedule.GetCurrentOrNextBuiltInSchedule(LiveEventType.ChapterRace).StartTime);
        Assert.Equal(new DateTime(2026, 2, 23), schedule.GetLastEndedBuiltInSchedule(LiveEventType.BattleRush).EndTime);
        // The last entry of the list starts in 2099, so the repeats are laid out for decades
        // ahead.
        Assert.Equal(2099, schedule.GetAllUpcomingBuiltInSchedules(LiveEventType.TolvatRace)[^1].StartTime.Year);
    }

    void BeginExperiment()
    {
        var (text, tests) = (File.ReadAllText(ContentFolder.Locate().PathOf("live/live-settings.json")), "\"Tests\": [");
        // Only slashes after this marker are removed; comments earlier in the document stay. If
        // the marker is missing, IndexOf gives -1 and the slice throws, so a test cannot go on
        // without its experiment.
        var at = text.IndexOf(tests, StringComparison.Ordinal);
        // The text comes from the designers' document, so this also undoes any settings served
        // before.
        Serve("live-settings.json", text[..at] + text[at..].Replace("// ", ""));
    }

    void Serve(string name, string text)
    {
        File.WriteAllText(Path.Combine(_folder.Path, name), text);
        // Each write is dated a day after the one before, starting at 2 January 1970. Two quick
        // writes therefore never share a time, and a reader comparing times sees each change.
        File.SetLastWriteTimeUtc(Path.Combine(_folder.Path, name), DateTime.UnixEpoch.AddDays(++_edits));
    }
}
