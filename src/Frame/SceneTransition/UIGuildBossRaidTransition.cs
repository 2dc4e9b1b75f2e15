/*
 * Plays a versus sequence that runs on across the change of scene. ShowAsync starts PlayVersus
 * without awaiting it, keeps its task in _sequence and returns once the content has faded in.
 * HideAsync awaits that task, so the sequence reaches its white flash however fast the scenes
 * change. Then the content is dropped, and the fading white switches the object off at its end.
 */
using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Units;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.SceneTransition;

/// <summary>The raid's overlay: hero and boss face each other across a red band, then a white flash leads into the battle.</summary>
public sealed class UIGuildBossRaidTransition : Component, ISceneTransitionOverlay
{
    const float SecondsBeforeEvolving = 1;
    const float FlashSeconds = 0.25f;
    const float FlashGrowth = 1.6f;
    const float WHITE_SCREEN_FADE_OUT_DURATION = 1;

    Side _hero;
    Side _boss;
    string _levelText;          // the key of a text with one place for the level
    Transform _versus;
    Transform _redBack;
    Vector2 _redBackStart;      // how far from its place the band starts
    float _redBackDuration = 0.2f;
    CanvasGroup _whiteFill;
    CanvasGroup _contentCanvasGroup;

    IHeroesService _heroesService;
    IGuildBossRaidService _raidService;
    IGuildBossRaidTransitionService _raidTransitionService;
    /// <summary>
    /// Completed from the start, so that HideAsync has nothing to wait for if nothing was shown.
    /// </summary>
    Task _sequence = Task.CompletedTask;

    /// <summary>A broad screen has room for a larger sign between the fighters.</summary>
    float VersusScale => World.Screen.GetDeviceType() == EnumDeviceScreenType.Tablet ? 1.4f : 1;

    void Construct(IHeroesService heroesService, IGuildBossRaidService raidService, IGuildBossRaidTransitionService raidTransition) =>
        (_heroesService, _raidService, _raidTransitionService) = (heroesService, raidService, raidTransition);

    /// <summary>Completes as soon as the screen is covered; the scenes change behind the rest of the sequence.</summary>
    public async Task<bool> ShowAsync()
    {
        Object.SetActive(true);
        // The white of an earlier HideAsync may still be fading, and its end would switch off the
        // object that has just been activated.
        World.Tweens.Kill(_whiteFill);
        _whiteFill.Alpha = 0;
        _contentCanvasGroup.BlocksRaycasts = true;
        // Runs up to its first await before the next line, so the fighters and the sign are hidden
        // before the content fades in.
        _sequence = PlayVersus();
        await _contentCanvasGroup.Fade(0, 1, 0.15f);
        return true;
    }

    public async Task HideAsync()
    {
        await _sequence;
        // The sequence has left the white at full alpha, so the content can go at once without a
        // fade of its own.
        _contentCanvasGroup.Alpha = 0;
        _contentCanvasGroup.BlocksRaycasts = false;
        // Not awaited: the new scene may play while the white clears.
        _ = _whiteFill.Fade(1, 0, WHITE_SCREEN_FADE_OUT_DURATION).OnComplete(() => Object.SetActive(false));
    }

    async Task PlayVersus()
    {
        _hero.Root.SetActive(false);
        _boss.Root.SetActive(false);
        _versus.LocalScale = Vector2.Zero;
        _redBack.LocalPosition = _redBackStart;
        await _redBack.MoveLocalTo(Vector2.Zero, _redBackDuration).InRealTime();

        var boss = _raidService.GetBalancingServiceItem();
        BringInFighters(boss);
        await World.Scheduler.RealDelay(SecondsBeforeEvolving, Lifetime);

        _hero.Display.PlayEvolveAnimation();
        // Without a boss or a clip there is no further wait, and the flash follows at once.
        if (boss?.GetTransitionAnimationClip() is { } clip)
        {
            _boss.Display.PlayAnimationClip(clip);
            await World.Scheduler.RealDelay(_boss.Display.Character.LengthOf(clip), Lifetime);
        }
        // Grows past its resting size while the white comes: from 1 to 1.6, or on a tablet from
        // 1.4 to 2.24.
        await _versus.ScaleTo(VersusScale * FlashGrowth, FlashSeconds).Eased(Ease.EaseInBack).InRealTime();
        await _whiteFill.Fade(0, 1, FlashSeconds);
    }

    void BringInFighters(IGuildBossRaidBalancingServiceItem? boss)
    {
        var heroId = _raidTransitionService.GetSelectedHeroID();
        if (_heroesService.GetHeroDefinition(heroId) is { } hero)
        {
            // A hero without a service item is shown at level 1.
            var level = _heroesService.GetHeroServiceItem(heroId)?.GetLevel() ?? 1;
            BringIn(_hero, hero, hero.GetNameKey(), level, fromX: -World.Screen.Size.X);
        }
        // Without a boss his side stays hidden, while the band and the sign still move.
        if (boss is not null)
        {
            BringIn(_boss, boss.GetDisplayableUnitDefinition(), boss.GetBossName(), boss.BossLevel, fromX: World.Screen.Size.X);
            _boss.Display.ScaleUnit(boss.GetUIScale());
            _boss.Display.MoveUnit(boss.GetUIOffset());
        }
        _redBack.PunchPosition(new Vector2(20, 50), 0.5f).InRealTime();
        _versus.ScaleTo(VersusScale, 0.3f).Eased(Ease.EaseOutBack).InRealTime();
    }

    /// <summary>
    /// Starts the fighter one screen width to the side and slides him to his place: with a width of
    /// 1000, the hero comes from -1000 and the boss from 1000.
    /// </summary>
    void BringIn(Side side, IDisplayableUnitDefinition unit, string nameKey, int level, float fromX)
    {
        side.Root.SetActive(true);
        // Not awaited, so the slide doesn't wait for the unit; a failure goes to the log.
        side.Display.DisplayUnitAsync(unit).LogFailure();
        side.Name.Key = nameKey;
        side.Level.SetKey(_levelText, level);
        side.Root.Transform.LocalPosition = new Vector2(fromX, 0);
        side.Root.Transform.MoveLocalTo(Vector2.Zero, 0.3f).Eased(Ease.EaseOutBack).InRealTime();
    }

    /// <summary>One of the two fighters with his name and level.</summary>
    sealed class Side
    {
        public SceneObject Root;
        public UIUnitDisplay Display;
        public Text Name;
        public Text Level;
    }
}
