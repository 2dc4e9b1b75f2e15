/*
 * Opens packs and the reward panel with chosen contents and steps through them like a player, with
 * a picture at each step. Click presses the next button and hands over to Look, which runs the
 * game for the given seconds, takes the picture, and fails on an error or an overflowing text. The
 * pictures depend on both the presses and the seconds, so a changed animation may need other
 * numbers here.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Rewards;

public sealed class PackPictureTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);

    IRewardsService Rewards => _game.Get<IRewardsService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APaperPackClimbsToGildedAndGivesUpEveryKindOfReward()
    {
        var epic = _game.Get<ICardUpgradeService>().GetUnlockedItems().MaxBy(card => card.RarityType)!;
        // The order is that of the pictures below: card, epic, coins, jokers, hero, and then the
        // summary.
        IReward[] content =
        [
            Rewards.CreateSpecificCardUpgradeReward("ya_twin", 3), Rewards.CreateSpecificCardUpgradeReward(epic.CardDefinition, 1),
            Rewards.CreateCoinsReward(120), Rewards.CreateJokersReward(JokerType.Hero, 2), Rewards.CreateSpecificHeroReward("Cowboy", 1),
        ];
        // The rewards are claimed before the panel opens, and it gets only the infos that the
        // claims return. The four packs are the steps of the climb, from the one shown first to
        // the one it ends as.
        _game.Get<IPanelService>().Open<ICardPackOpenPanel>(new CardPackOpenPanelData("", ["pack-paper", "pack-waxed", "pack-velvet",
            "pack-gilded"], [.. content.SelectMany(reward => reward.Claim(default, default))], null));
        Look("00-paper", 1);
        Click("01-waxed", 0.3f);
        Click("02-velvet", 1);
        Click("03-gilded", 1);
        // Three clicks have climbed from the first pack to the fourth. This one starts the
        // opening, and the next three pictures need only time.
        Click("04-strain", 0.5f);
        Look("05-burst", 0.36f);
        Look("06-out", 0.3f);
        Look("07-card", 1.6f);
        Click("08-epic", 0.9f);
        foreach (var name in new[] { "09-coins", "10-jokers", "11-hero", "12-summary" }) Click(name, 1.6f);
        Assert.Contains("Gilded Pack", _game.Player.VisibleTexts, StringComparer.OrdinalIgnoreCase);
    }

    [Fact]
    public void AChestWithOneRewardHasNoSummary()
    {
        var isClosed = false;
        var content = Rewards.CreateDiamondsReward(30).Claim(default, default);
        _game.Get<IPanelService>().Open<ICardPackOpenPanel>(new CardPackOpenPanelData("", ["level-chest"], content, () => isClosed = true));
        Look("chest-0", 1);
        for (var click = 0; click < 3; click++) _game.Player.Press("next");
        Click("chest-1", 0.85f);
        Look("chest-2", 1);
        // With a single reward, this press must close the panel. A summary would wait for another
        // press, and the callback would not come within the second.
        _game.Player.Press("next");
        _game.RunUntil(() => isClosed, withinSeconds: 1);
    }

    [Fact]
    public void APackThatPretendsToClimbShowsMoreRarityDotsButStaysWhatItIs()
    {
        var paper = _game.Get<IRewardPackDefinitionProvider>().GetDefinition("pack-paper")!;
        // The panel is given only the pack's id, so the pretended level has to be put into the
        // definition, which is done by reflection before the panel opens.
        typeof(RewardPackDefinition).GetProperty(nameof(paper.FakeRarityLevel))!.SetValue(paper, 40);
        var content = Rewards.CreateDiamondsReward(30).Claim(default, default);
        _game.Get<IPanelService>().Open<ICardPackOpenPanel>(new CardPackOpenPanelData("", ["pack-paper"], content, null));
        Look("pretend-0", 1);
        Assert.False(_game.Player.Sees("rarity2"));

        Click("pretend-1", 1);
        // The dot was absent before the click and is there after it, while the title below is
        // still that of the paper pack.
        Assert.True(_game.Player.Sees("rarity2"));
        Assert.Contains("Paper Pack", _game.Player.VisibleTexts, StringComparer.OrdinalIgnoreCase);
    }

    [Fact]
    public void CardsPacksAndPerksHaveTheirOwnWidgets()
    {
        var hero = _game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!;
        var card = _game.Get<ICardUpgradeService>().GetServiceItem("ya_twin")!.CardDefinition;
        // One perk of each type, then one tree perk of each type, with the card put in front: each
        // kind of widget is met once, however many perks the hero has.
        var revealed = hero.GetPerks().Select(perk => perk.GetPerkDefinition()).DistinctBy(perk => perk.GetPerkType())
            .Select(perk => Rewards.CreateHeroPerkReward(hero.GetDefinition(), perk))
            .Concat(hero.GetTreePerks().Select(node => node.Definition).DistinctBy(node => node.TreePerkType)
                .Select(node => Rewards.CreateHeroTreePerkReward(hero.GetDefinition(), node)))
            .Prepend(Rewards.CreateSpecificCardUpgradeReward(card, 4)).ToList();
        IReward[] tiles =
        [
            Rewards.CreateSpecificRarityRandomCardUpgradeReward(card.GetRarityData(), "", 12),
            Rewards.CreateJokersReward(JokerType.Epic, 3),
            _game.Get<IPurpleStarsDailyPacksService>().GetPackByIndex(1).GetReward(_game.Get<Container>()).Single(),
        ];
        _game.Get<IPanelService>().Open<IRewardPanel>(new UIRewardPanelData([.. revealed.Concat(tiles).Select(one => one.GetPreview())]));
        Look("widget-0", 1);
        // The first widget shows without a press, so the count starts at 1: six revealed rewards
        // would need five clicks. The tiles are left out, as they appear only in the grid after
        // the skip.
        for (var i = 1; i < revealed.Count; i++) Click($"widget-{i}", 0.6f);
        _game.Player.Press("skip");
        Look("widget-tiles", 1.5f);
        _game.Player.Press("grid/odds");
        Look("widget-odds", 1);
        Assert.Contains("Waxed Pack", _game.Player.VisibleTexts);
    }

    void Click(string picture, float seconds)
    {
        _game.Player.Press("next");
        Look(picture, seconds);
    }

    void Look(string picture, float seconds)
    {
        _game.World.Run(seconds);
        _game.World.Snap($"pack-{picture}");
        _game.ThrowOnErrors();
        Assert.Empty(_game.Player.OverflowingTexts);
    }
}
