/*
 * Checks that two battle lanes can fight in one scene without mixing their hits, cards,
 * statistics, panels, sounds or camera shakes. The constructor adds the sparring scene to the
 * content, travels to it from home, and picks out the two lane behaviours. Tests reach a lane's
 * services through its own Get and the shared ones through the game's Get, and compare the two.
 * Start hooks into a lane's damage events and then begins its battle, while the tests push time
 * forward with RunUntil.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MetaStats;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Scenes;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Panels;

namespace Brimvale.Screens.Tests.Battle;

public sealed class LaneTests : IDisposable
{
    /// <summary>
    /// The sparring scene takes the path of the demo battle, so the ordinary scene loader reaches
    /// it. The catalog is static and shared by the tests of this class.
    /// </summary>
    static readonly ContentCatalog Content =
        ContentCatalog.Of(ContentFolder.Locate()).With("scenes/DemoBattle.xml", SparringInstaller.Scene);

    readonly TestGame _game = new TestGame(content: Content).AtHome();
    readonly SparringLaneBehaviour _own;
    readonly SparringLaneBehaviour _rival;

    public LaneTests()
    {
        // The loader has to be asked first; ArriveAt then waits for the scene, and only after that
        // do its lanes exist.
        _game.Get<IGameFlowService>().GoToDemoBattleSceneLoader();
        _game.ArriveAt(ScenesNames.DEMO_BATTLE);
        // The order follows the scene text: the first lane is the near one, and the second is
        // marked isRival there. Swapping the two objects in the scene would swap these fields.
        var lanes = _game.Get<Scene>().Root.GetComponentsInChildren<SparringLaneBehaviour>();
        (_own, _rival) = (lanes[0], lanes[1]);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TwoLanesFightSideBySideAndNothingOfOneCountsForTheOther()
    {
        var (ownHits, rivalHits) = (Start(_own), Start(_rival));
        var card = _game.Get<DefinitionLibrary>().Get<SkillBase>("cm_edge");
        var cards = _rival.Get<SkillCardBehaviourHandler>();
        // The lane's card handler must know the card as a service item before the card is
        // activated on a unit. Only the rival gets it, which makes the empty lists asserted below
        // meaningful.
        cards.SetSkillCardsServiceItems(_game.Get<ISkillCardService>().GetMainChapterDeckSkillCardItemsDictionary([card]));
        cards.ActivateWithoutParticles(_rival.Get<UnitsContainer>().PlayerUnits[0], card);
        _game.RunUntil(() => ownHits.Count > 0 && rivalHits.Count > 0);
        _game.World.Run(0.2f);

        _game.World.Snap("lanes", 1080, 1920);
        _game.World.Snap("lanes-wide", 1280, 720);
        _game.World.Snap("lanes-tall", 540, 1200);
        _game.RunUntil(() => _own.IsWinOrLoseState && _rival.IsWinOrLoseState, withinSeconds: 300);

        Assert.All(ownHits, hit => Assert.InRange(hit.Target.Transform.Position.Y, -1, 2.5f));
        // The rival's lane stands 5.74 higher, so taking that off lets both lanes share one range:
        // a target at 6.74 counts as 1. A hit on a unit of the other lane would fall outside the
        // range.
        Assert.All(rivalHits, hit => Assert.InRange(hit.Target.Transform.Position.Y - 5.74f, -1, 2.5f));
        Assert.Equal(["cm_edge"], _rival.Get<IBattleWithSkillCards>().GetAcquiredSkillCardIds());
        Assert.Empty(_own.Battle.GetAcquiredSkillCardIds());
        Assert.Empty(_game.Get<IMainChaptersBattleService>().GetAcquiredSkillCardIds());
        var counted = _game.Get<IBattleStatisticsContainer>();
        // Both lanes have fought a wave, yet the game's shared statistics hold three kills and one
        // cleared wave. The rival's numbers go to its own container, checked next.
        Assert.Equal((3, 1), (counted.EnemiesKilled, counted.WavesCleared));
        Assert.True(_rival.Get<IBattleStatisticsContainer>().GetDamageStatisticsData().TotalDamageDealt > 0);
        Assert.NotSame(_own.Get<IBattleDeckVFXService>(), _rival.Get<IBattleDeckVFXService>());
        Assert.NotSame(_own.Get<IPanelService>(), _rival.Get<IPanelService>());
        Assert.Same(_game.Get<IPanelService>(), _game.Get<ScenePanels>().Current);
    }

    [Fact]
    public void TheRivalsLaneShakesNothingAndIsHalfAsLoud()
    {
        var heard = new SoundRecorder();
        _game.World.Audio.Output = heard;
        foreach (var lane in (SparringLaneBehaviour[])[_own, _rival])
        {
            lane.Get<IAudioService>().PlaySfx("wave-cleared");
            // Three seconds pass between the sounds, and the lanes play in turn, so gains[0]
            // belongs to the own lane and gains[1] to the rival.
            _game.World.Run(3);
        }

        var gains = heard.Played.FindAll(sound => sound.Name.StartsWith("wave-cleared")).ConvertAll(sound => sound.Gain);
        Assert.Equal(gains[0] / 2, gains[1], 0.05f);

        // The rival must go first. A lane that does not shake is watched until its battle ends,
        // and the own lane, which does shake, has not started by then and cannot disturb the
        // shared camera.
        Assert.False(ShakesWhileItFights(_rival));
        Assert.True(ShakesWhileItFights(_own));
    }

    [Fact]
    public void AnExtraLifeDarkensOnlyItsLaneAndALanesPanelGetsItsServices()
    {
        Start(_own);
        Start(_rival);
        _game.RunUntil(() => _rival.CurrentState is FightState);
        var hero = _rival.Get<UnitsContainer>().PlayerUnits[0];
        // The extra life has to be there before the hero dies, or TryRevive would have nothing to
        // spend.
        hero.SetStat(StatVocabulary.SA.ExtraLifeFromDefenderSet, 1);
        hero.GetAttackable().Die(shouldApplyDeathEffects: false);
        Assert.True(hero.GetAttackable().TryRevive());
        _game.World.Run(0.5f);

        _game.World.Snap("lanes-revive").Shows("#79CF55", 20, 940);

        // It takes the deck and the level, which only a lane has here.
        _own.Get<IPanelService>().Open<IPausePanel>(new PausePanelData(_own.Battle));
        _game.Player.PressWhenReady("resume");
        _game.RunUntil(() => !_own.Get<IPanelService>().IsPaused());
    }

    bool ShakesWhileItFights(SparringLaneBehaviour lane)
    {
        var hasShaken = false;
        Start(lane);
        // The flag is gathered inside the condition because a shake passes and the offset returns
        // to zero. Checking once after the fight would miss it. The run stops at the first shake
        // or when the lane is decided.
        _game.RunUntil(() => (hasShaken |= _game.World.Camera.ShakeOffset != Vector2.Zero) || lane.IsWinOrLoseState, withinSeconds: 300);
        return hasShaken;
    }

    static List<DamageInstance> Start(SparringLaneBehaviour lane)
    {
        List<DamageInstance> hits = [];
        // The handler is added before the battle starts, so the returned list keeps growing from
        // the first hit on while the caller runs the world.
        lane.Get<InGameEventsContainer>().OnAfterDamageInstanceResolved += hits.Add;
        lane.StartBattle();
        return hits;
    }
}
