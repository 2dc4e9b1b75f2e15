/*
 * Sets up a real battle in which a test can deal card choices of its own and look at the panel
 * that shows them. The constructor plays to the start of the first fight, stops time there and
 * deals the cards. Offer then fills the balls, opens one of two panels with data tied to the live
 * PlayerSkills, and waits; Purchases and IsChoiceOpen record what the panel did. Because the data
 * calls the real skills, buying and rerolling change the battle as they would in play.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Common.TimeScale;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Testing;

/// <summary>The first battle, stopped as its first fight begins, with card choices whose offers the test deals.</summary>
public sealed class CardChoiceScene : IDisposable
{
    public CardChoiceScene()
    {
        Game = new TestGame().Loaded();
        var isFighting = false;
        // Listening begins before the game runs on, so the start of the fight cannot be missed
        // while the introduction is being skipped.
        Game.Get<InGameEventsContainer>().OnStartWaveBattle += () => isFighting = true;
        Game.RunUntil(() =>
        {
            if (Player.CanPress("skip")) Player.Press("skip");
            return isFighting;
        });
        // A multiplier of 0 holds the fight where it is; the test can reach it through Standstill.
        Standstill = Game.Get<ITimeScaleService>().CreateAndAddMultiplier(0);
        Game.World.Audio.Output = Heard;
        DealCards();
        Run(0.5f);
    }

    public TestGame Game { get; }
    public ITimeScaleMultiplier Standstill { get; }
    public SoundRecorder Heard { get; } = new();
    public List<BuySkillsData> Purchases { get; } = [];
    /// <summary>
    /// Set by an initializer, which runs after the constructor, so it is first read when Offer
    /// picks the panel.
    /// </summary>
    public bool OpensNewDecksPanel { get; init; }
    public bool IsChoiceOpen { get; private set; }
    public InterfaceDriver Player => Game.Player;
    public PlayerSkills Skills => Game.Get<PlayerSkills>();
    public IMainChaptersBattleService Battle => Game.Get<IMainChaptersBattleService>();
    public List<SkillBase> AllCards => [.. Game.Get<DefinitionLibrary>().All<SkillBase>()];

    /// <summary>
    /// An unknown or ambiguous id throws at once instead of leaving a gap in the offer, and an
    /// empty text gives an empty list.
    /// </summary>
    public List<ISkillCardDefinition> Cards(string ids) =>
        [.. ids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(id => AllCards.Single(card => card.GetDefinitionId() == id))];

    /// <summary>
    /// Goes past the panel, so these cards are not listed in Purchases.
    /// </summary>
    public void Give(string ids) => Skills.BuySkills(new BuySkillsData(Cards(ids), 0));

    /// <summary>Lets every card have all that its stars bring, which makes the longest texts.</summary>
    public void RaiseCardsToTheTop()
    {
        foreach (var card in Game.Get<ICardUpgradeService>().GetAllItems()) card.SetLevel(card.GetMaxLevel());
        // The cards were dealt in the constructor at their old levels, so they are dealt again to
        // take on the new ones.
        DealCards();
    }

    /// <summary>Opens a choice and waits so many seconds; by default until every card can be taken.</summary>
    public SelectSkillPanelData Offer(string ids, int balls, bool videos = false, bool takeAll = false, float luck = 0, float wait = 3)
    {
        // Set before the panel opens, since the panel reads the balls and what they can pay
        // through the delegates below.
        Skills.ExperienceBalls = balls;
        var data = new SelectSkillPanelData
        {
            BattleService = Battle,
            InitialSkillSelectionData = new SkillSelectionData(Cards(ids), takeAll, []),
            CanBuySkillForRewardedVideo = videos,
            CanRerollForRewardedVideo = videos,
            ChanceToGetSkillForFree = luck,
            ChanceToPickAllSkillsWhenPickingOne = luck,
            GetCurrentBalls = () => Skills.ExperienceBalls,
            IsSkillAffordable = Skills.IsSkillCardAffordable,
            GetSkillPrice = Skills.GetSkillCardPrice,
            GetSkillActivationCount = Battle.GetSkillActivationCount,
            IsRerollAffordable = Skills.IsRerollAffordable,
            GetRerollCost = Skills.GetRerollCost,
            RerollSkills = Skills.RerollSkills,
            BuySkills = purchase =>
            {
                // The purchase is noted and then really made, so a test can check both the panel's
                // request and its effect.
                Purchases.Add(purchase);
                Skills.BuySkills(purchase);
            },
            OnClose = () => IsChoiceOpen = false,
        };
        // Set before the panel opens, so that a close during the opening or the wait is not
        // overwritten.
        IsChoiceOpen = true;
        if (OpensNewDecksPanel) Game.Get<IPanelService>().Open<NewDecksSelectSkillPanel>(data);
        else Game.Get<IPanelService>().Open<RevampSelectSkillPanel>(data);
        Run(wait);
        return data;
    }

    /// <summary>A part of the offer's card at that place: "card", "price", "video" or "info".</summary>
    public Box PartOfCard(int index, string part) =>
        Player.Find("offer").Object.Children[index]
            .GetComponentsInChildren<Box>(includeInactive: true).First(box => box.Object.Name == part);

    public void Run(float seconds)
    {
        // Measured in real time, which has to go on while the fight stands still.
        var end = Game.World.Clock.RealTime + seconds;
        Game.RunUntil(() => Game.World.Clock.RealTime >= end);
    }

    public void Dispose() => Game.Dispose();

    void DealCards() => Game.Get<SkillCardBehaviourHandler>().SetSkillCardsServiceItems(
        Game.Get<ISkillCardService>().GetMainChapterDeckSkillCardItemsDictionary(AllCards));
}
