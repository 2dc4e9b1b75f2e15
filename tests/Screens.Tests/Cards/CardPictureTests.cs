/*
 * Draws and checks the card screens: the choice between fights, the deck, the pause panel and the
 * reward for card shards. Most tests build a CardChoiceScene, which can give cards to the deck,
 * offer a choice, run time and press buttons, and which records the sounds it plays. Steps depend
 * on the screen left by the step before, so panels are closed and pauses passed in order. Text is
 * checked for overflow in several languages, and Film takes evenly spaced pictures of things that
 * move.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Cards;

public sealed class CardPictureTests
{
    /// <summary>
    /// Card ids are separated by spaces, as Give and Offer take them. ya_twin stands here twice on
    /// purpose of the deck tests, which look it up again by that id.
    /// </summary>
    const string SixCards = "ya_flurry ya_twin ya_twin cm_edge ya_spirit cm_feet";
    const string TenMore = "cm_edge cm_eye cm_guard cm_blood cm_cruel ya_step ya_parry cm_tithe cm_again ya_mark";

    [Fact]
    public void CardsTurnUpAndThePickFliesIntoTheDeck()
    {
        using var scene = new CardChoiceScene();
        scene.Give("ya_twin ya_step");
        // With no waiting time the film starts at once and catches the cards as they enter: 12
        // pictures 0.15 seconds apart cover 1.8 seconds.
        scene.Offer("ya_twin ya_spirit ya_step", balls: 148, videos: true, wait: 0);
        Film(scene, "choice-enter", frames: 12, apart: 0.15f);
        scene.Player.Send(InputEvent.Move(scene.PartOfCard(0, "card").ScreenRect.Center));
        Film(scene, "choice-hover", frames: 1, apart: 1);
        Assert.Contains("card-hover", scene.Heard.Names);
        scene.Player.Press(scene.PartOfCard(0, "price"));
        Film(scene, "choice-pick", frames: 6, apart: 0.18f);
    }

    /// <summary>
    /// One long walk through the screens in a single scene. The order is part of the test: the deck
    /// is empty, then holds six cards, then sixteen, and each panel is closed before the next
    /// opens.
    /// </summary>
    [Theory]
    [InlineData(LanguageCode.English)]
    [InlineData(LanguageCode.German)]
    [InlineData(LanguageCode.Japanese)]
    public void EveryStateHoldsItsTexts(LanguageCode language)
    {
        using var scene = new CardChoiceScene();
        scene.Game.Get<ILocalizationService>().SetCurrentLanguageCode(language);
        Look("deck-empty");
        PressAndLook("pause", "pause-empty");
        scene.Player.Back();
        scene.Give(SixCards);
        scene.Run(2);
        scene.Game.Get<IBattleDeckVFXService>().Trigger("ya_spirit_1");
        scene.Game.Get<BattleDeckVFXService>().UpdateCounter("ya_twin_2", 2, 5);
        // The card's reaction is brief, so the picture follows after 0.1 seconds instead of the
        // usual 0.6.
        Look("deck", after: 0.1f);
        scene.Give(TenMore);
        scene.Run(2);
        // This presses the eighth card in the deck, so it needs the larger deck given just before.
        scene.Player.Press(scene.Player.Find("cards").Object.Children[7].GetComponent<Box>()!);
        Look("deck-crowded");
        scene.Player.Tap(new(540, 500));
        PressAndLook("pause", "pause");
        PressAndLook("leave", "pause-leave");
        scene.Player.Press("stay");
        scene.Player.Press("resume");

        var choice = scene.Offer("ya_mercy cm_change ya_twin", balls: 100, videos: true);
        Look("choice");
        scene.Player.Press(scene.PartOfCard(2, "info"));
        Look("choice-detail");
        scene.Player.Back();
        PressAndLook("deck", "choice-deck");
        scene.Player.Back();
        PressAndLook("rerollVideo", "choice-break");
        scene.Run(5);
        choice.ClosePanel();
        // With 5 balls instead of 100 the same kind of offer shows its look for a player who can
        // pay for little.
        choice = scene.Offer("ya_mercy cm_again ya_blast", balls: 5, videos: true, takeAll: true);
        Look("choice-poor");
        choice.ClosePanel();
        scene.Offer("", balls: 30);
        Look("choice-empty");

        void PressAndLook(string button, string name)
        {
            scene.Run(0.4f);
            scene.Player.Press(button);
            Look(name);
        }

        // Each picture is also a check: text that does not fit its box fails the test in that
        // language. The language in the name keeps the three runs apart.
        void Look(string name, float after = 0.6f)
        {
            scene.Run(after);
            scene.Game.World.Snap($"{name}-{language}");
            Assert.Empty(scene.Player.OverflowingTexts);
        }
    }

    [Fact]
    public void EveryCardCanBeReadInEveryLanguage()
    {
        using var scene = new CardChoiceScene();
        scene.RaiseCardsToTheTop();

        // The league has an offer of its own for its hexes and heals.
        var campaign = scene.AllCards.Where(card => card is not PantheonAttributeSkillCard && !card.GetDefinitionId().StartsWith("ln_"));
        foreach (var language in Enum.GetValues<LanguageCode>().Where(code => code != LanguageCode.Undefined))
        {
            scene.Game.Get<ILocalizationService>().SetCurrentLanguageCode(language);
            // Cards are offered three at a time, as the screen holds them, and the last group may
            // be smaller. The language is set before the offer is opened, so its texts are built
            // in it.
            foreach (var (index, cards) in campaign.Chunk(3).Index())
            {
                var choice = scene.Offer(string.Join(' ', cards.Select(card => card.GetDefinitionId())), balls: 999, wait: 2.5f);
                // The checks run in each language, but pictures are kept just for German and
                // Japanese, which saves time and files.
                if (language is LanguageCode.German or LanguageCode.Japanese) scene.Game.World.Snap($"cards-{language}-{index:00}");
                Assert.Empty(scene.Player.OverflowingTexts);
                // Text that shrinks to fit would pass the overflow check while being too small to
                // read, so its shown size must be at least 19.
                Assert.All(scene.Player.Find("offer").GetComponentsInChildren<Text>(),
                    text => Assert.True(text.ShownSize >= 19, $"{language}: '{text.PlainText}' has size {text.ShownSize}"));
                choice.ClosePanel();
                scene.Run(0.3f);
            }
        }
    }

    [Fact]
    public void ACardBoughtAfterTheFirstWaveJoinsTheNextFight()
    {
        using var scene = new CardChoiceScene();
        // The BoardPlayer plays the ball board while the world runs, so the first wave can be won
        // without further input from the test.
        using var aim = new BoardPlayer(scene.Game.World, 1);
        // The balls are granted before the standstill is lifted, so that the choice after the wave
        // has at least one card within reach.
        scene.Skills.ExperienceBalls = 60;
        scene.Standstill.Discard();
        // A reroll button that can be pressed is the sign that the wave is over and the choice is
        // open; this may take up to 120 seconds.
        scene.Game.RunUntil(() => scene.Player.CanPress("reroll"), withinSeconds: 120);
        scene.Run(0.5f);
        scene.Game.World.Snap("first-choice");
        Assert.Contains("Wave 1 won", scene.Player.VisibleTexts);

        // Instant skills are passed over because the chosen card must still be found in the deck
        // during the next fight. First throws if no card fits.
        var card = scene.Player.Find("offer").GetComponentsInChildren<RevampUISkillItem>()
            .First(item => item.IsAffordable() && !item.Skill.IsInstantSkill());
        scene.Player.Press(scene.PartOfCard(card.Object.SiblingIndex, "card"));
        scene.Run(1.2f);
        Film(scene, "first-fight", frames: 5, apart: 0.2f);
        // Single also proves that the deck holds this one card and no other.
        Assert.Equal(card.Skill, Assert.Single(scene.Player.Find("cards").GetComponentsInChildren<CardResumeDisplay>()).CardDefinition);
    }

    [Fact]
    public void StarsLetThePictureOutOfItsFrameAndTheCardTipTowardsThePointer()
    {
        using var scene = new CardChoiceScene();
        scene.Offer("ya_twin cm_edge ya_step", balls: 999);
        var cards = scene.Player.Find("offer").GetComponentsInChildren<RevampUISkillCardItem>();
        // The index times 3 gives the three cards upgrade values of 0, 3 and 6, one for each look
        // compared below.
        foreach (var (stars, card) in cards.Index()) card.SetUpgradeData(3 * stars);

        // The pointer visits the cards one after another, near the upper or lower right part of
        // each: 0.4 of the width from the centre is still inside, as the edge lies at 0.5. One
        // second lets the tilt settle before it is read. ConvertAll works at once, so the tilts
        // are complete before the picture.
        var tilts = cards.ConvertAll(card =>
        {
            var box = card.GetComponent<Box>()!.ScreenRect;
            scene.Player.Send(InputEvent.Move(box.Center + box.Size * new System.Numerics.Vector2(0.4f, -0.3f)));
            scene.Run(1);
            return card.GetComponent<CardTiltController>()!.Tilt;
        });

        scene.Game.World.Snap("choice-stars");
        // Only the card with value 6 tips towards the pointer.
        Assert.Equal([0, 0, 1], tilts.Select(tilt => MathF.Sign(tilt.X)));
        // A window that clips keeps the picture in its frame: the card with value 0 does, while
        // those with 3 and 6 let it out.
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(index => scene.PartOfCard(index, "window").Clips));
    }

    [Fact]
    public void SmallCardsWearTheirHerosColoursAndAreHeardWhenTheirFamilyActs()
    {
        using var scene = new CardChoiceScene();
        scene.Give(SixCards);
        scene.Run(2);
        var deck = scene.Game.Get<IBattleDeckVFXService>();
        var displays = scene.Player.Find("cards").GetComponentsInChildren<CardResumeDisplay>();
        // The deck holds ya_twin twice, and Find returns the first display, which the fill check
        // at the end also uses.
        var twin = displays.Find(display => display.CardDefinition.GetDefinitionId() == "ya_twin")!;
        var rim = twin.GetComponentsInChildren<Image>().Find(image => image.Object.Name == "rim")!;
        Assert.Equal(Engine.Color.FromRgb(0xFF5468), rim.Color);

        // A trigger without a family must stay silent. This has to be checked first, because the
        // list of heard sounds keeps growing and the next trigger does add a card-act sound.
        deck.Trigger(SkillFamily.None, SkillEffectType.Trigger);
        scene.Run(0.1f);
        Assert.DoesNotContain(scene.Heard.Names, name => name.StartsWith("card-act"));
        var family = displays.SelectMany(display => display.CardDefinition.GetFamilyTypes()).First();
        deck.Trigger(family.Family, family.EffectType);
        deck.UpdateCounter("ya_twin_2", 2, 5);
        // The counter has just been set to 2 of 5, and switching the card off must leave its fill
        // at 0.
        deck.Toggle("ya_twin_1", false);
        scene.Run(0.1f);

        Assert.Contains(scene.Heard.Names, name => name.StartsWith("card-act"));
        Assert.Contains("card-fill", scene.Heard.Names);
        Assert.Equal(0, twin.CurrentFill);
    }

    [Fact]
    public void ShardsOutOfAPackCountUpOnTheirCard()
    {
        using var game = new TestGame().AtHome();
        // The five shards are in stock before the reward is shown, as if the pack had already been
        // paid out. The display subtracts its own 4 and so starts at 1 of 2, then counts up to 5
        // of 2.
        game.Get<ICardUpgradeService>().GetServiceItem("ya_twin")!.AddShards(5);
        var canvas = game.World.CreateObject("pack").AddComponent<Canvas>();
        // The high order draws this canvas above the home screen's own panels.
        canvas.SortingOrder = 20000;
        var reward = game.Get<IInstantiator>()
            .Instantiate<UICardUpgradePackRewardWithAmount>(game.Get<ContentCatalog>().Template("pack-reward-card"), canvas.Object);

        reward.Display(new Shards("ya_twin", 4));
        Assert.Equal("1/2", reward.GetComponentInChildren<UIProgressBar>()!.Value);
        reward.StartAnimation(new(540, 300));
        reward.MoveToGridPos();
        // The first picture is taken at 2.4 seconds while the shine is passing, the second at 3
        // seconds when the count has finished.
        game.World.Run(2.4f);
        game.World.Snap("pack-reward-card-shine");
        game.World.Run(0.6f);

        game.World.Snap("pack-reward-card");
        // The first set is the one that must be contained, so other texts on the screen do no
        // harm.
        Assert.Superset(new HashSet<string> { "+4", "5/2" }, game.Player.VisibleTexts.ToHashSet());
    }

    /// <summary>
    /// Time passes before each picture, so the first shows the scene one step after the call and
    /// not at the moment of it.
    /// </summary>
    static void Film(CardChoiceScene scene, string name, int frames, float apart)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            scene.Run(apart);
            scene.Game.World.Snap($"{name}-{frame:00}");
        }
    }

    /// <summary>
    /// A minimal reward for one card. It refuses to stack, so the amount shown is exactly the one
    /// given.
    /// </summary>
    sealed record Shards(string Card, int Amount) : ISpecificCardUpgradeRewardInfo
    {
        public ERewardType GetRewardType() => ERewardType.SpecificCardUpgradeShard;
        public string GetSkillCardId() => Card;
        public System.Numerics.BigInteger GetAmount() => Amount;
        public bool TryStackWith(IAmountRewardInfo? other) => false;
    }
}
