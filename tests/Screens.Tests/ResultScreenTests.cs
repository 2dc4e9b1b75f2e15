/*
 * Opens the panels that can follow a battle, one after another in a single game, once in English
 * and once in Spanish. The local function Look does the same round for each: open, settle, take a
 * picture, check that no text overflows, and leave with Back. The panels share one closing
 * callback, whose count at the end shows whether Back got through to them.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Screens.Tests;

public sealed class ResultScreenTests
{
    [Theory]
    [InlineData(LanguageCode.English)]
    [InlineData(LanguageCode.Spanish)]
    public void TheEndsOfABattleHoldTheirTextsAndEscapeLeavesEach(LanguageCode language)
    {
        using var game = new TestGame().AtHome(chaptersWon: 4);
        game.Get<ILocalizationService>().SetCurrentLanguageCode(language);
        var rewards = game.Get<IChapterRewardsService>().CollectChapterRewards(3, out var pack);
        var card = game.Get<ICardsUnlockService>().UnlockableCardForParameters(CardUnlockType.MainChapter, 8)!;
        var closed = 0;

        Look<IWinPanel>("win", new WinPanelData(rewards, () => [], OnClosed, 0, pack[0]));
        // Checked right after the first panel, before others that carry the same rewards have
        // their turn.
        Assert.Equal(rewards, game.Get<IRewardIconsService>().PendingRewards.Select(icon => icon.RewardInfo));
        Look<ILosePanel>("lose", new LosePanelData(9, 15, 0, rewards, () => [], OnClosed));
        Look<ILosePanel>("lose-empty-handed", new LosePanelData(1, 15, 0, [], () => [], OnClosed));
        Look<IRevivePanel>("revive", new RevivePanelData(game.Get<IMainChaptersBattleService>(), true, () => { }, OnClosed));
        Look<IUICardsUnlockPanel>("new-card", new UICardsUnlockPanelData(card, OnClosed));
        // Two and then three times the rewards strain the layout, this time without a pack.
        Look<IWinPanel>("win-rich", new WinPanelData([.. rewards, .. rewards], () => [], OnClosed, 0, null));
        Look<IWinPanel>("win-richest", new WinPanelData([.. rewards, .. rewards, .. rewards], () => [], OnClosed, 0, null));
        Look<IDemoWinPanel>("demo-win", new DemoWinPanelData(OnClosed));
        Look<IDemoLosePanel>("demo-lose", new DemoLosePanelData(3, 5, OnClosed));
        // Nine calls of Look, each closed once. A panel that ignored Back, or reported its closing
        // twice, would change the sum.
        Assert.Equal(9, closed);

        void OnClosed() => closed++;

        void Look<TPanel>(string name, UIPanelData data)
        {
            game.Get<IPanelService>().Open<TPanel>(data);
            game.World.Run(1.6f);
            game.World.Snap($"{name}-{language}");
            Assert.Empty(game.Player.OverflowingTexts);
            game.Player.Back();
            game.World.Run(0.5f);
            // Comes last, so that errors raised while the panel closes count too.
            game.ThrowOnErrors();
        }
    }
}
