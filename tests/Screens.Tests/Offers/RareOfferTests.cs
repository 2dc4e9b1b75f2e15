/*
 * Rebinds services of a running game to objects whose answers come from a lambda, and checks the
 * shop card, shortcut and popup that result. Answering.As makes such an object, and its lambda
 * picks the answer by the name of the called member; a property is named by its getter, as in
 * get_EventState. Replace does the same for a service of which one member matters. The replacement
 * has to come before the screen reads the service: the shop is opened after it, and the shortcuts,
 * which exist already, are injected again.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.UI.FightPanel.Shortcuts;
using Brimvale.UI.Offers;

namespace Brimvale.Screens.Tests.Offers;

/// <summary>Offers that the shipped data never makes, and that designers or the server may switch on.</summary>
public sealed class RareOfferTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(OfferScenes.ChaptersWon).WithOffers();

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    /// <summary>
    /// Each row gives the two prices expected on the card, in order. Joining the race turns $11.99
    /// and $2.99 into $3.99 and $1.99; the second row uses the enum's default state.
    /// </summary>
    [Theory]
    [InlineData(LiveEventState.ActiveJoined, "$3.99", "$1.99")]
    [InlineData(default(LiveEventState), "$11.99", "$2.99")]
    public void TheFasterBattleIsCheaperDuringARace(LiveEventState race, string struck, string price)
    {
        var starter = _game.Starter();
        var (full, cheaper) = (starter.GetCostInfo(), _game.Get<IKestrovaOffersService>().GetKestrovaEndlessOffers().First().GetCostInfo());
        // Members without a line of their own answer with the starter's cost, GetCostInfo among
        // them.
        var boost = Answering.As<ISpeedBoostOneTimeOfferServiceItem>((call, _) => call switch
        {
            "IsValid" => true,
            "GetOfferInfo" => starter.GetOfferInfo(),
            "GetOfferConfig" => starter.GetOfferConfig(),
            "GetDiscountedCost" => cheaper,
            _ => full,
        });
        Replace<ITolvatRaceService>("get_EventState", race);
        Replace<IOneTimeOffersService>("GetOffers", new List<IOneTimeOfferServiceItem> { boost });

        // Opened only after both services are replaced, so the card is built from the new answers.
        _game.Player.PressWhenReady("shopTab");
        _game.World.Run(1);
        _game.World.Snap($"offers/speed-{race}");

        var card = _game.World.Find<UISpeedBoostOffer>()!;
        // Compares the whole sequence: the struck price must come first among the card's texts,
        // and no third text may contain a dollar sign.
        Assert.Equal([struck, price],
            card.GetComponentsInChildren<Text>().Select(text => text.PlainText).Where(words => words.Contains('$')));

        var template = _game.Get<ContentCatalog>().Template("speed-boost-offer-visual");
        // Created through the instantiator so that its dependencies are injected, the replaced
        // race service included. The image named race must exist in the joined state and be absent
        // otherwise.
        var visual = _game.Get<IInstantiator>().Instantiate<UIOfferVisual>(template);
        visual.Initialize([], null, default, isShownInShop: true);
        Assert.Equal(race == LiveEventState.ActiveJoined,
            visual.GetComponentsInChildren<Image>().Exists(image => image.Object.Name == "race"));
    }

    [Fact]
    public void AGuestHasAShortcutThatLeadsToHim()
    {
        var config = _game.Get<DefinitionLibrary>().Get<OfferConfigBase>("offer-guest");
        var recruit = _game.Daily("offer-hero-9");
        // Combines the guest's configuration with the rewards, expiry and price of a daily hero
        // offer. Unlisted members answer with an empty text.
        var guest = Answering.As<ILimitedOneTimeOfferServiceItem>((call, _) => call switch
        {
            "GetOfferConfig" => config,
            "GetOfferType" => config.GetOfferType(),
            "GetRewards" => recruit.GetOfferInfo().GetRewards(),
            "GetExpirationDate" => recruit.GetExpirationDateTime(),
            "GetCostInfo" => recruit.GetCostInfo(),
            "GetFallbackPrice" or "GetFullPrice" => 1f,
            _ => "",
        });
        Replace<ILimitedOneTimeOffersService>("GetOffers", new List<ILimitedOneTimeOfferServiceItem> { guest });
        // The shortcuts were injected when the scene was built and would keep the former service,
        // so they are injected once more after the rebinding.
        _game.Get<IInstantiator>().Inject(_game.World.Find<UILimitedOneTimeOffersShortcuts>()!);
        _game.World.Find<UILimitedTimeOfferShortcut>()!.Object.SetActive(false);
        _game.World.Run(0.2f);

        _game.Player.PressWhenReady("guestOffer");
        _game.World.Run(1);

        // The expiry lent by the daily offer is what the popup's timer counts down to.
        Assert.True(_game.Get<IPanelService>().IsOpen<IHeroOfferDescriptionPanel>() && _game.Player.Sees("window/timer"));
    }

    /// <summary>
    /// All members other than the named one answer null, so this suits services of which the screen
    /// under test needs a single answer.
    /// </summary>
    void Replace<T>(string member, object answer) where T : class =>
        _game.Get<Container>().Rebind<T>().FromInstance(Answering.As<T>((call, _) => call == member ? answer : null));
}
