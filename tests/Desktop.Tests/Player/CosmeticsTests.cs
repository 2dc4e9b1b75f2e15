/*
 * Follows cosmetic items from locked to owned, worn and saved, through the services of a test game
 * or through a service and an unlocker built by hand over a chosen repository or faked events.
 * Most checks compare strings of definition ids made by Owned, Worn and Ids, so the order of items
 * matters as well as their presence. A game taken only as far as SavesLoaded does not yet own the
 * default items, which lets those tests list exactly what was won; AtHome goes further and
 * includes them.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;
using Brimvale.Features.Customization;

namespace Brimvale.Desktop.Tests;

/// <summary>How faces, frames and boards are won, bought, worn and saved.</summary>
public sealed class CosmeticsTests
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.customization_unlock;

    [Fact]
    public void ANewPlayerWearsTheDefaultsAndHasNoNews()
    {
        using var game = new TestGame().AtHome();
        var cosmetics = game.Get<ICustomizationService>();

        Assert.Equal("avatar-yasuhiro avatar-baker avatar-bucket frame-plain skin-crate", Owned(game));
        Assert.Equal("avatar-yasuhiro frame-plain skin-crate", Worn(cosmetics));
        Assert.False(cosmetics.HasNewItems());
        // An id this build does not know gives the default definition itself, not null, so a save
        // from elsewhere can still be shown.
        Assert.Same(cosmetics.GetDefaultFrameDefinition(), cosmetics.GetFrameDefinitionById("from a later build"));

        // Equipping a locked skin does not throw: it logs one error and leaves the worn items as
        // they were.
        cosmetics.EquipBallsSkin((IBallsSkinItem)Item(game, "skin-tide"));
        Assert.Contains("Can't equip a locked skin", Assert.Single(game.Log.Errors));
        Assert.Equal("avatar-yasuhiro frame-plain skin-crate", Worn(cosmetics));
    }

    [Theory]
    [InlineData("skin-orchard")]
    [InlineData("avatar-hald")]
    [InlineData("frame-company")]
    [InlineData("skin-forge")]
    [InlineData("frame-anvil")]
    [InlineData("frame-jewel")]
    public void ProgressUnlocksAtOnceAndNotAStepSooner(string id)
    {
        using var game = new TestGame().SavesLoaded();
        // ToList only builds the list of actions; no progress is made until each one is invoked
        // below.
        var (item, steps) = (Item(game, id), StepsTo(id, game).ToList());
        // The flag is cleared first, so that finding it set at the end proves the unlock raised
        // it.
        item.SetIsNew(false);

        // Everything but the last step must leave the item locked. The last step must then unlock
        // it at once, as nothing here calls CheckForUnlocks.
        steps.SkipLast(1).ToList().ForEach(step => step());
        Assert.False(item.IsUnlocked);
        steps[^1]();

        Assert.True(item is { IsUnlocked: true, IsNew: true });
    }

    [Fact]
    public void AHeroWithAllPerksAndTheWholeTreeCountsOnce()
    {
        using var game = new TestGame().SavesLoaded();
        var heroes = game.Get<IHeroesService>().GetHeroServiceItems().Take(3).ToList();
        foreach (var hero in heroes)
        {
            // Runs before each of the three heroes, so the frame must be locked with none, one and
            // two of them finished. Were a hero counted once for its perks and again for its tree,
            // two heroes would make four and the frame would open too early.
            Assert.False(Item(game, "frame-dragon").IsUnlocked);
            hero.Unlock();
            hero.SetLevel(hero.GetMaxLevel());
            foreach (var node in hero.GetTreePerks()) node.AcquirePerk();
            game.Get<ICustomizationUnlocker>().CheckForUnlocks();
        }

        Assert.True(Item(game, "frame-dragon").IsUnlocked && Item(game, "avatar-little-bones").IsUnlocked);
    }

    [Fact]
    public void EventsUnlockByRankEvenWhenTheRankIsKnownLate()
    {
        using var game = new TestGame().SavesLoaded();
        var (state, listeners) = (LiveEventState.ActiveJoined, new List<Action>());
        var rank = 0;
        // One answer function serves all three faked events. Subscriptions, recognised by the
        // "add_" prefix, are collected so that the test can raise them itself, and the player is
        // withheld until a rank is known. State and rank are captured variables, so changing them
        // later changes what the fakes report.
        object? Answer(string call, object?[] arguments, ARacePlayerInfo? player)
        {
            if (call.StartsWith("add_")) listeners.Add((Action)arguments[0]!);
            // Battle Rush passes no player, and the assignment is then skipped.
            player?.Rank = rank;
            return call switch
            {
                "get_IsUnlocked" => true,
                "IsCompleted" => state == LiveEventState.FinishedUnclaimed,
                "get_EventState" => state,
                "get_MyPlayer" when rank > 0 => player,
                _ => null,
            };
        }
        using var unlocker = new CustomizationUnlocker(game.Get<ICustomizationService>(), game.Get<ICustomizationUnlockTarget>(),
            game.Get<IPlayerInfoService>(), game.Get<IMainChapterService>(), game.Get<IHeroesService>(), game.Get<IGearService>(),
            Answering.As<ITolvatRaceService>((call, with) => Answer(call, with, new TolvatRacePlayerInfo(true, "", "", null, null, null))),
            Answering.As<IChapterRaceService>((call, with) =>
                Answer(call, with, new ChapterRacePlayerInfo(true, "", "", BotType.EASY, null, null, null))),
            Answering.As<IBattleRushService>((call, with) => Answer(call, with, null)));
        unlocker.Initialize();

        // The events end while the rank is still 0, so only the skin that needs no rank is won.
        state = LiveEventState.FinishedUnclaimed;
        listeners.ForEach(listener => listener());
        Assert.Equal("skin-stars", Owned(game));
        rank = 3;
        // No event is raised after the rank arrives; Tick alone has to notice it and give the
        // remaining two items.
        unlocker.Tick();

        Assert.Equal("avatar-goldie skin-market skin-stars", Owned(game));
    }

    /// <summary>
    /// The price is 600. 599 is one short and stays untouched; 1200 would pay twice, but the second
    /// attempt fails because the item is already owned, leaving 600.
    /// </summary>
    [Theory]
    [InlineData(599, false, 599)]
    [InlineData(1200, true, 600)]
    public void DiamondsArePaidOnceAndOnlyWhenThereAreEnough(long held, bool isBought, long left)
    {
        using var game = new TestGame().SavesLoaded();
        var (tide, diamonds, results) = (Item(game, "skin-tide"), game.Get<IDiamondsService>(), new List<PurchaseResult>());
        diamonds.SetAmount(held);

        tide.TryUnlockForDiamonds(results.Add, Placement);
        tide.TryUnlockForDiamonds(results.Add, Placement);

        Assert.Equal((isBought, left), (tide.IsUnlocked, diamonds.GetAmount()));
        Assert.Equal([isBought, false], results.Select(result => result.HasSucceeded));
    }

    [Fact]
    public void AMergeKeepsWhatEitherOwnsAndLeavesTheRestToBeWon()
    {
        var handler = InMemoryDataHandler.Create();
        using var game = new TestGame().SavesLoaded();
        var data = new CustomizationData { EquippedFrameId = "from a later build" };
        // This repository stands apart from the game's own, so the test decides when its data is
        // found.
        var repository = new CustomizationRepository(handler, data);
        using var cosmetics = ServiceOver(repository, game);
        using var unlocker = new CustomizationUnlocker(cosmetics, cosmetics, game.Get<IPlayerInfoService>(),
            game.Get<IMainChapterService>(), game.Get<IHeroesService>(), game.Get<IGearService>());
        unlocker.Initialize();

        // The store delivers before the save is there.
        cosmetics.UnlockItem(cosmetics.BallsSkins[^1]);
        // The skin unlocked a moment ago must survive the arrival of the save, which has no entry
        // for it.
        repository.OnDataFound(data);
        // The other copy lists "skin-hoard" as locked and "skin-cat" as unlocked. Owned wins on
        // either side: the first stays owned and the second is gained.
        data.MergeWith(new CustomizationData
        {
            BallsSkinItems = [new() { DefinitionId = "skin-hoard" }, new() { DefinitionId = "skin-cat", IsUnlocked = true }],
            FrameItems = [new() { DefinitionId = "from a later build", IsUnlocked = true }],
        });
        repository.OnDataFound(data);
        // Chapter 13 wins "skin-orchard", which shows that items neither copy owned can still be
        // unlocked after the merge.
        game.Get<IMainChapterService>().SetTopCompletedChapter(13);

        Assert.Equal("skin-orchard skin-cat skin-hoard", Ids(cosmetics.BallsSkins.Where(skin => skin.IsUnlocked)));
        Assert.Equal("avatar-yasuhiro frame-plain skin-crate", Worn(cosmetics));
        // The unknown ids are kept in the data although the default frame is worn in their place,
        // so a build that knows them loses nothing.
        Assert.Equal(("from a later build", "from a later build"), (data.EquippedFrameId, data.FrameItems[^1].DefinitionId));
    }

    [Fact]
    public void WhatIsWornAndSeenSurvivesARestart()
    {
        using var folder = new TemporaryFolder();
        // The inner block disposes the first game before the second one opens the same folder.
        using (var game = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 13))
        {
            var cosmetics = game.Get<ICustomizationService>();
            cosmetics.EquipAvatar((IPlayerAvatarItem)Item(game, "avatar-stag"));
            cosmetics.EquipFrame((IPlayerFrameItem)Item(game, "frame-mill"));
            cosmetics.EquipBallsSkin((IBallsSkinItem)Item(game, "skin-orchard"));
            // Only the frame is marked as seen; the avatar keeps its flag, so the restart has to
            // preserve both values.
            cosmetics.EquippedFrame.SetIsNew(false);
        }
        using var again = new TestGame(dataFolder: folder.Path).SavesLoaded();

        Assert.Equal("avatar-stag frame-mill skin-orchard", Worn(again.Get<ICustomizationService>()));
        Assert.Equal((false, true), (Item(again, "frame-mill").IsNew, Item(again, "avatar-stag").IsNew));
    }

    [Fact]
    public void RewardsGiveAFaceOrAFrameOnceAndNothingForAnUnknownFrame()
    {
        // The prize is laid over the real content for this test, so the face reward is created
        // from a definition as the game would do it.
        const string Prize = """{ "type": "AvatarRewardDefinition", "_avatarIconDefinition": "avatar-captain" }""";
        using var game = new TestGame(content: ContentCatalog.Of(ContentFolder.Locate()).With("data/a-prize.json", Prize)).SavesLoaded();
        var (rewards, cosmetics) = (game.Get<IRewardsService>(), game.Get<ICustomizationService>());
        var frame = rewards.CreateSpecificFrameReward(cosmetics.GetFrameDefinitionById("frame-laurel"));
        var face = game.Get<DefinitionLibrary>().Get<RewardDefinition>("a-prize").GetReward(game.Get<Container>()).Single();
        // The fake answers every call with "gone", an id that no frame has.
        var unknown = rewards.CreateSpecificFrameReward(Answering.As<IPlayerFrameDefinition>((_, _) => "gone"));
        IReward[] all = [frame, face, unknown];

        Assert.Equal([true, true, false], all.Select(reward => reward.IsAvailable()));
        Assert.NotEqual(frame.GetRewardData(), unknown.GetRewardData());
        // Select is lazy, so the rewards are claimed while this line compares the counts. The
        // unknown frame gives nothing and logs the single error checked below.
        Assert.Equal([1, 1, 0], all.Select(reward => reward.Claim(Placement, EAnalyticsRewardSourceType.iap).Count));

        Assert.Equal("avatar-captain frame-laurel", Owned(game));
        // Once claimed, the frame and the face are owned and can't be offered again.
        Assert.DoesNotContain(all, reward => reward.IsAvailable());
        Assert.Contains("gone", Assert.Single(game.Log.Errors));
    }

    [Fact]
    public void AnIconOfTheProfileBecomesAFace()
    {
        using var game = new TestGame().SavesLoaded();
        game.Get<IPlayerInfoService>().UnlockAvatarIconId("avatar-captain");

        // The icon was unlocked in the profile, not among the cosmetics; this check carries it
        // over.
        game.Get<ICustomizationUnlocker>().CheckForUnlocks();

        Assert.True(Item(game, "avatar-captain").IsUnlocked);
    }

    /// <summary>
    /// Gives the progress that wins an item, in order, as actions not yet run. The last action must
    /// be the one that completes the condition, since the caller expects the item to stay locked
    /// until then. An id without its own case falls to the last arm, which collects every S-grade
    /// piece.
    /// </summary>
    static IEnumerable<Action> StepsTo(string id, TestGame game)
    {
        var (chapters, heroes, gear) = (game.Get<IMainChapterService>(), game.Get<IHeroesService>(), game.Get<IGearService>());
        Action Add(IGearDefinition piece, int rarity) => () => gear.AddRegularItem(piece, gear.AllRarityDefinitions[rarity]);
        Action AddS(ISGradeGearDefinition piece) => () => gear.AddSGradeItem(piece);
        IReadOnlyList<IGearDefinition> Set() => gear.GetRegularDefinitionsForSet(gear.AllSetDefinitions[0]);
        // For "skin-forge" a whole set is added at rarity index 1 and then again at index 2. The
        // item must still be locked with the first round complete and one piece of the second
        // missing.
        return id switch
        {
            "skin-orchard" => [() => chapters.SetTopCompletedChapter(12), () => chapters.SetTopCompletedChapter(13)],
            "avatar-hald" => [() => heroes.UnlockHero("Nova"), () => heroes.UnlockHero("Barbarian")],
            "frame-company" => heroes.GetHeroServiceItems().Take(8).Select(hero => (Action)hero.Unlock),
            "skin-forge" => [.. Set().Select(piece => Add(piece, 1)), .. Set().Select(piece => Add(piece, 2))],
            "frame-anvil" => gear.AllSetDefinitions.Select(gear.GetSGradeDefinitionsForSet).First(set => set.Count > 0).Select(AddS),
            _ => gear.SGradeGearDefinitions.Select(AddS),
        };
    }

    /// <summary>
    /// Builds a second service in a child container, so the given repository is used here while the
    /// game's own service keeps its own. The item factories are bound as well because the service
    /// is resolved from this container. The caller disposes the result.
    /// </summary>
    static CustomizationService ServiceOver(CustomizationRepository repository, TestGame game)
    {
        var services = game.Get<Container>().CreateChild();
        services.BindInstance(repository);
        services.Bind<CustomizationConfig>().FromDefinition();
        services.BindFactory<PlayerAvatarItem.Factory>();
        services.BindFactory<PlayerFrameItem.Factory>();
        services.BindFactory<BallsSkinItem.Factory>();
        services.Bind<CustomizationService>();
        return services.Resolve<CustomizationService>();
    }

    /// <summary>
    /// Single throws when the id is missing or appears twice, so a mistyped id fails the test at
    /// once.
    /// </summary>
    static ICustomizationItem Item(TestGame game, string id) =>
        game.Get<ICustomizationService>().AllItems.Single(item => item.BaseDefinition.GetDefinitionId() == id);

    static string Owned(TestGame game) => Ids(game.Get<ICustomizationService>().AllItems.Where(item => item.IsUnlocked));

    /// <summary>
    /// The order is fixed as avatar, frame, skin, and the expected strings rely on it.
    /// </summary>
    static string Worn(ICustomizationService looks) => Ids([looks.EquippedAvatar, looks.EquippedFrame, looks.EquippedBallsSkin]);

    static string Ids(IEnumerable<ICustomizationItem> items) =>
        string.Join(' ', items.Select(item => item.BaseDefinition.GetDefinitionId()));
}
