/*
 * Shows single rewards in a small scene of its own and checks the texts, looks or icons that come
 * of them. The constructor brings the game home, then builds the scene from a child container in
 * which gear and pantheon units are answered by test doubles, while heroes come from the game.
 * Tests hand a reward's info to one of the displays with Show, and Look lets its animation run
 * before it takes a picture and checks for errors and overflowing texts.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.UI.CardPacks;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.Screens.Tests.Rewards;

/// <summary>The widgets of the kinds that show more than an icon and an amount, and the burster.</summary>
public sealed class RewardKindPictureTests : IDisposable
{
    /// <summary>
    /// The big and the packed display lie at the same place with different configurations, so a
    /// test fills only one of them. Show finds displays by these ids, and the burster refers to the
    /// tile, the big display and the coin template by theirs, so an id must be changed in all of
    /// these places.
    /// </summary>
    const string Stage = """
        <Object>
          <Canvas sortingOrder="20000" />
          <Dim alpha="0.95" />
          <Box id="big" place="540,800 420"><UIRewardDisplay _rewardsDisplayConfig="reward-reveals" /></Box>
          <Box id="packed" place="540,800 420"><UIRewardDisplay _rewardsDisplayConfig="pack-reveals" /></Box>
          <RewardDisplay id="tile" place="540,1500 212" />
          <PlayerInfoDisplay place="300,1760" />
          <Box id="burster">
            <UIRewardsBurster _startPoint="#tile" _targetPoint="#big" _manyPopsSound="coins-pour">
              <_rewardsToSpawn><Item rewardType="Coins" prefab="#coin" /></_rewardsToSpawn>
            </UIRewardsBurster>
          </Box>
          <Template id="coin"><Image sprite="icon-coin" size="88" /></Template>
        </Object>
        """;

    /// <summary>
    /// The scene joins the game's content under the templates folder, which is how the constructor
    /// can ask for it by the name "trial".
    /// </summary>
    readonly TestGame _game = new(content: ContentCatalog.Of(ContentFolder.Locate()).With("templates/trial.xml", Stage));
    readonly SceneObject _stage;

    public RewardKindPictureTests()
    {
        _game.AtHome().World.Run(1);
        // The bindings go into a child container and the instantiator is resolved from it
        // afterwards, so the scene's widgets get the doubles and the game keeps its own services.
        var scene = _game.Get<Container>().CreateChild();
        scene.BindInstance(Gear());
        // Answers "Archer" when asked for its name and "woodie" to anything else. The provider
        // returns this troop for every call, so the id a test passes does not matter.
        var troop = Answering.As<IPantheonUnitDefinition>((call, _) => call == "get_Name" ? "Archer" : "woodie");
        scene.BindInstance(Answering.As<IPantheonUnitDefinitionsProvider>((_, _) => troop));
        _stage = scene.Resolve<IInstantiator>().Instantiate(_game.Get<ContentCatalog>().Template("trial"));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void HeroesAndTheirCards()
    {
        var hero = _game.Get<IHeroesService>().GetHeroServiceItems()[0];
        Show("big", _game.Get<IRewardsService>().CreateSpecificHeroReward(hero.GetDefinitionId(), 3).GetPreview());
        Look("hero");

        hero.SetHeroCards(3);
        Show("big", new Info(ERewardType.SpecificHeroCards, hero.GetDefinitionId()));
        var required = hero.GetHeroCardsRequiredForCurrentLevel();
        // Read before any time has run: the count starts at 0 and reaches the hero's three cards
        // only during Look.
        Assert.Contains($"0 / {required}", _game.Player.VisibleTexts);
        Look("hero-cards");
        Assert.Contains($"3 / {required}", _game.Player.VisibleTexts);

        Show("big", new Info(ERewardType.SpecificHeroUnlockCards, hero.GetDefinitionId()));
        // The picture starts grey and has its plain look once the animation in Look has run.
        Assert.Equal(Engine.Drawing.Look.Grey, _game.Player.Find<Image>("big/picture").Look);
        Look("hero-unlock-cards");
        Assert.Equal(Engine.Drawing.Look.Plain, _game.Player.Find<Image>("big/picture").Look);
    }

    /// <summary>
    /// The last row puts a different kind in the tile than in the big display. Both must get by
    /// with the id "thing", which the gear doubles also give as their default answer.
    /// </summary>
    [Theory]
    [InlineData(ERewardType.SpecificGear, ERewardType.SpecificGear)]
    [InlineData(ERewardType.SpecificSGradeGear, ERewardType.SpecificSGradeGear)]
    [InlineData(ERewardType.EnhancedSGear, ERewardType.SpecificDesigns)]
    public void GearShowsItsNameAndSet(ERewardType big, ERewardType tile)
    {
        Show("big", new Info(big, "thing"));
        Show("tile", new Info(tile, "thing"));
        Look($"{big}");
        Assert.Contains("Miller's Hat", _game.Player.VisibleTexts);
        Assert.Contains("Mill Set", _game.Player.VisibleTexts);
    }

    /// <summary>
    /// Gear shows its name, while designs and hero cards show an amount, the 5 that Info gives for
    /// every kind. The hero needs a real id, because the heroes are the game's.
    /// </summary>
    [Theory]
    [InlineData(ERewardType.SpecificGear, "thing", "Miller's Hat")]
    [InlineData(ERewardType.SpecificDesigns, "thing", "+5")]
    [InlineData(ERewardType.SpecificHeroCards, "Yasuhiro", "+5")]
    public void OutOfAPack(ERewardType kind, string id, string text)
    {
        Show("packed", new Info(kind, id));
        // No pack panel is open here, so the test itself starts the animation.
        _stage.GetComponentInChildren<UICardPackRewardWithAmount>()!.StartAnimation();
        Look($"packed-{kind}");
        Assert.Contains(text, _game.Player.VisibleTexts);
    }

    [Fact]
    public void ATroopStandsInItsTile()
    {
        Show("tile", new Info(ERewardType.SpecificPantheonUnit, "archer"));
        Look("troop");
        Assert.Contains("Archer", _game.Player.VisibleTexts);
    }

    [Fact]
    public void ABurstReleasesTwoIconsAFrameUpToItsCap()
    {
        var burster = _stage.FindChild("burster")!;
        burster.GetComponent<UIRewardsBurster>()!.PlayRewardsAnim(0, true, null, new RewardInfo(1000, ERewardType.Coins));
        // No frame has run since the call, so these are the first two icons.
        Assert.Equal(2, burster.Children.Count);
        _game.World.Run(0.33f);
        _game.World.Snap("kind-burst");
        _game.World.Run(1);
        // A thousand coins were asked for, but the burst stops at some thirty to forty icons. They
        // remain children after landing and are only switched off, which the next assertion relies
        // on.
        Assert.InRange(burster.Children.Count, 30, 40);
        Assert.DoesNotContain(burster.Children, icon => icon.ActiveSelf);
        _game.ThrowOnErrors();
    }

    /// <summary>
    /// Builds the gear service from doubles that choose their answer by the name of the called
    /// member. If a widget starts to use another member, the call falls to the default arm, "thing"
    /// or a list with the hat, and needs an arm of its own where that type does not fit.
    /// </summary>
    static IGearService Gear()
    {
        var rarity = Answering.As<IGearRarityDefinition>((call, _) => call switch
        {
            "get_Rarity" => 3,
            "get_Name" => StringWithTranslation.Parse("rarity.epic"),
            "get_Color" => Color.FromRgb(0xD7AEFF),
            "get_BackgroundIcon" => "tile-epic",
            _ => "thing",
        });
        var hat = Answering.As<ISGradeGearDefinition>((call, _) => call switch
        {
            "get_Name" => "Miller's Hat",
            "get_Icon" => "icon-gear",
            "get_SetDefinition" => Answering.As<IGearSetDefinition>((_, _) => "Mill Set"),
            _ => "thing",
        });
        return Answering.As<IGearService>((call, _) => call switch
        {
            "get_AllRarityDefinitions" => new[] { rarity },
            "GetRarityForSGradeItem" => rarity,
            "CreateRegularItemPreview" => null,
            "GetBestItemForDefinition" => Answering.As<IGearServiceItem>((asked, _) => asked == "get_Definition" ? hat : rarity),
            _ => new[] { hat },
        });
    }

    void Show(string place, IRewardInfo info) => _stage.FindChild(place)!.GetComponent<UIRewardDisplay>()!.Display(info);

    void Look(string name)
    {
        _game.World.Run(1.2f);
        _game.World.Snap($"kind-{name}");
        _game.ThrowOnErrors();
        Assert.Empty(_game.Player.OverflowingTexts);
    }

    /// <summary>
    /// One class implements the infos of several kinds, so a test picks the widget by the type
    /// alone. Each of the id getters returns the same id, be it a hero, a troop, a piece of gear or
    /// its rarity.
    /// </summary>
    sealed class Info(ERewardType type, string id) : ISpecificHeroCardsRewardInfo, ISpecificHeroUnlockCardsInfo, ISpecificDesignsRewardInfo,
        ISpecificGearRewardInfo, ISpecificSGradeGearRewardInfo, ISpecificPantheonUnitRewardInfo
    {
        public string DefinitionId => id;

        public ERewardType GetRewardType() => type;
        public string GetHeroId() => id;
        public string GetPantheonUnitId() => id;
        public string GetGearDefinitionId() => id;
        public string GetGearRarityDefinitionId() => id;
        public BigInteger GetAmount() => 5;
        public GearSlotType GetGearSlotType() => GearSlotType.Helmet;
        public bool TryStackWith(IAmountRewardInfo? other) => false;
    }
}
