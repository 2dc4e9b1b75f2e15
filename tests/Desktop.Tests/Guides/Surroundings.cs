/*
 * Declares the names that guide samples use without introducing them, so that the samples compile.
 * GuideSampleTests reads this source as text and derives each wrapped sample from the class named
 * after its guide, or from Surroundings when there is none. The samples' namespaces lie inside
 * Brimvale.Samples, so they see these types without an import. The fields need a type and a name
 * but no value, since samples are compiled and not run.
 */
using Brimvale.GameServer;
using Brimvale.Testing;

namespace Brimvale.Samples;

/// <summary>
/// What the samples of the guides find around them. A guide in which a name means something else has surroundings of its own, named after
/// its file.
/// </summary>
public abstract class Surroundings : UIPanel
{
    /// <summary>
    /// Protected, so that a sample's class inherits it; renaming a field breaks the samples that
    /// mention it.
    /// </summary>
    protected TestGame game;
    protected World world;
    protected Container container;
    protected IPanelService panels;
    protected IRewardsService rewards;
    protected IAudioService audio;
    protected IMusicService music;
    protected IAnalyticsService analytics;
    protected IDiamondsService diamonds;
    protected EAnalyticsPlacementType placement;
    /// <summary>
    /// Delegates can be called like methods, so a sample may write Revive() without a declaration
    /// of it.
    /// </summary>
    protected Action onClosed, Revive;
    protected IHeroDefinition hero;
    protected string heroId, id;
}

public abstract class AnimationSurroundings : Surroundings
{
    protected Character _body, character, target;
    protected Vector2 point;
    protected SceneObject chest;
    protected Transform counter;
}

/// <summary>
/// Derives from the game's attack action, so samples can use and override its members, but they
/// don't get the fields of Surroundings.
/// </summary>
public abstract class BattleKitsSurroundings : UnitAttackAction
{
    protected ProjectilesContainer _projectiles;
    protected Template<AutoAttackProjectileBehaviour> _kunai;
    protected Vector2 _hand;
    protected DamageInstance hit;
    /// <summary>
    /// An AttackableBehaviour here and a Character in AnimationSurroundings; differing meanings
    /// like this are why guides have separate classes.
    /// </summary>
    protected AttackableBehaviour target;
}

public sealed record ShrinePanelData(Action OnClose) : UIPanelData;

/// <summary>
/// Tied to ShrinePanelData by its type argument, so the two must change together.
/// </summary>
public sealed class ShrinePanel : UIPanel<ShrinePanelData>;

public abstract class BattleUnitsSurroundings : MeleeUnitAttackAction
{
    protected DamageInstance.Factory _damage;
}

public abstract class CardScreensSurroundings : Surroundings
{
    protected RevampUISkillCardItemWithStats _face;
    protected ICardUpgradeServiceItem upgrade;
    protected ISkillCardDefinition card;
    protected int level;
    protected Vector2 clickedPlace;
    /// <summary>
    /// Hides the inherited onClosed, which takes no argument, for the samples of this guide.
    /// </summary>
    protected Action<bool> onClosed;
}

public abstract class CardsSurroundings : Surroundings
{
    protected IHeroDecksService decks;
    protected ISkillCardService cards;
    protected SkillCardBehaviourHandler handler;
    protected PlayerSkills skills;
    protected IDeckBuildingService deckBuilding;
}

/// <summary>
/// Not a base for samples but a type that they can name, implement or ask for.
/// </summary>
public interface IMedalsService
{
    int Count { get; }
    void SetCount(int count);
    void WinAll();
}

public abstract class GearSurroundings : Surroundings
{
    protected IGearService gear;
}

public abstract class GearScreensSurroundings : Surroundings
{
    protected UIGearItemVisual _tile;
    protected IGearItemInfo item;
}

public abstract class GuildSurroundings : UIPanel
{
    protected IGuildService _guilds;
    protected IGuildPanelHandler _screens;
    protected Text _name;
}

/// <summary>
/// Internal, which suffices because the generated Sample class is internal as well.
/// </summary>
abstract class GuildServerSurroundings
{
    protected const string Route = "POST /v2/guilds/";

    protected Api api;
    protected Guilds guilds;

    /// <summary>
    /// Protected nested types are visible to the derived Sample class, so a sample can use them by
    /// their short names.
    /// </summary>
    protected sealed record MottoReq(string GuildId, string Text);
    protected sealed class MottoResp
    {
        public bool Success;
        public BackendHttp.Guild? Guild;
    }
}

public abstract class GuildWorkSurroundings : Surroundings
{
    protected IGuildQuestService quests;
    protected int tokens;
}

public static class NewStats
{
    /// <summary>
    /// Makes BarrelShield readable as if it were a property of the container. It returns the
    /// existing EnergyStealChance attribute, so no new one is needed.
    /// </summary>
    extension(PantheonStatsContainer stats)
    {
        public StatAttribute BarrelShield => stats.EnergyStealChance;
    }
}

/// <summary>
/// The base constructor needs an argument, and null! satisfies the compiler. Sample is abstract and
/// isn't instantiated, so the value isn't used.
/// </summary>
public abstract class LessonsSurroundings() : LessonHandler<QuerySkinsSequenceSignal, RunSkinsSequenceSignal>(null!)
{
    protected Highlighter<Action<Action>> _skinsButton;
}

public abstract class OffersSurroundings : Surroundings
{
    protected OfferSale sale;
    protected IOfferServiceItem offer;
}

public abstract class OutsideSurroundings : Surroundings
{
    protected IIAPService purchases;
    protected RewardPurchaseResultDelegate.Factory receivers;
    protected IAPProductDefinition product;
    protected IReward reward;
    protected int day;

    /// <summary>
    /// Can stay without a body because Sample is abstract too; samples may call it or override it.
    /// </summary>
    protected abstract void Show(RewardPurchaseResult result);
}

public abstract class PacksSurroundings : Surroundings
{
    protected PackCardRewardDefinition definition;
    protected List<IRewardInfo> granted;
    protected Box flyInFrom;
}

public abstract class PlayerSurroundings : Surroundings
{
    protected ITutorialPanelUtility overlay;
    protected ITutorialService tutorial;
    protected Button _equipButton;
    protected bool isPressed;
    protected IMailService mail;
    protected ILetterTemplateProvider templates;
    protected IDateTimeService time;
    protected string guid;
    protected List<IReward> unclaimedRewards;
    protected IPlayerInfoService playerInfo;
    protected IUserInfo user;
    protected Action AskAgain, GiveUp;
}

public abstract class RewardsSurroundings : Surroundings
{
    protected Action onAllClosed;
}

abstract class ServerStoreSurroundings
{
    protected IGameStore store;
    protected ApiRequest request;
    protected string name;
}

/// <summary>
/// Takes its members from Tour, whose source is among the Helpers, and has none of the fields of
/// Surroundings.
/// </summary>
public abstract class TextsSurroundings : Tour;
