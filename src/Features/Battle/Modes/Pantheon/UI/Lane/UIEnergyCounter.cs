/*
 * Shows a lane's energy and, beside it, the changes that hex cards make to it. The number itself
 * follows OnExperienceBallsChanged, while the floating delta and name come from the trail
 * orchestrator through HandleVisuals, so the two need not move together. HandleVisuals queues a
 * change and PlayNext shows it, animates the body and sets a timer that hides it again. The
 * counter registers its place on creation, so that trails can find it, and drops its subscriptions
 * and origin on destruction.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.HexCards;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A lane's energy. What hex cards do to it floats beside it, with the card's name.</summary>
public sealed class UIEnergyCounter : Component
{
    const float FadeSeconds = 0.25f;

    Text _energyText;
    float _punchScaleAmount = 0.15f;
    float _punchScaleDuration = 0.15f;
    CanvasGroup _canvasGroup;

    /// <summary>Shaken, dipped and punched, while the number has a punch of its own.</summary>
    Transform _body;

    Graphic _glow;
    CanvasGroup _influence;
    SceneObject _influencerInfoContainer;
    Text _influencerNameText;
    SceneObject _deltaDisplayContainer;
    Text _deltaText;

    /// <summary>Seconds for which a change is shown.</summary>
    float _influenceDuration = 0.9f;

    string _gainSound;
    string _hitSound;

    /// <summary>
    /// Filled by HandleVisuals and emptied from the front by PlayNext.
    /// </summary>
    readonly Queue<EnergyCounterAnimationInfo> _animationInfosQueue = [];
    IMainChaptersBattleService _laneBattle;
    IPantheonBattleLevelBehaviour _battle;
    IPantheonBattleConfig _config;
    IPantheonLaneLevelBehaviour _lane;
    IHexCardVfxOriginProvider _origins;
    IHexCardAnimationRegistry _registry;
    IHexCardAnimationOrchestrator _trails;
    IAudioService _audio;

    /// <summary>
    /// Read from the lane both when registering and when unregistering, so it has to stay the same
    /// for the counter's lifetime.
    /// </summary>
    HexCardVfxOriginType OriginType => _lane.EnergyCounterOriginType;

    void Construct(IMainChaptersBattleService laneBattle, IPantheonBattleLevelBehaviour battle, IPantheonBattleConfig config,
        IPantheonLaneLevelBehaviour lane, IHexCardVfxOriginProvider origins, IHexCardAnimationRegistry registry,
        IHexCardAnimationOrchestrator trails, IAudioService audio)
    {
        (_laneBattle, _battle, _config, _lane) = (laneBattle, battle, config, lane);
        (_origins, _registry, _trails, _audio) = (origins, registry, trails, audio);
    }

    /// <summary>
    /// Subscriptions last from creation to destruction, not from enabling to disabling, so changes
    /// are still heard while the counter is disabled.
    /// </summary>
    protected override void OnCreated()
    {
        var place = GetComponent<Box>()!;
        _origins.RegisterOrigin(OriginType, place);
        _registry.RegisterEnergyCounter(_lane.LaneId, place);
        _trails.OnPlayEnergyCounterVisualsRequired += HandleVisuals;
        _laneBattle.OnExperienceBallsChanged += HandleEnergyChanged;
        _battle.OnWaveNumberChanged += RefreshVisibility;
        // The queue is still empty here, so this only hides the containers and plays nothing.
        HideInfluenceInfoContainers();
        RefreshVisibility();
    }

    protected override void OnEnabled() => ShowEnergy();

    protected override void OnDestroyed()
    {
        _trails.OnPlayEnergyCounterVisualsRequired -= HandleVisuals;
        _laneBattle.OnExperienceBallsChanged -= HandleEnergyChanged;
        _battle.OnWaveNumberChanged -= RefreshVisibility;
        _origins.UnregisterOrigin(OriginType);
    }

    void ShowEnergy()
    {
        var energy = _laneBattle.GetExperienceBalls();
        _energyText.Value = $"{energy}";
        // Gold marks energy at or above the cap: with a cap of 10, 10 is gold and 9 is white.
        _energyText.Color = energy >= _config.EnergyCap ? Palette.Gold : Color.White;
    }

    /// <summary>
    /// The amount is read afresh from the battle instead of adding the difference, so the text
    /// cannot drift from the real value.
    /// </summary>
    void HandleEnergyChanged(int difference)
    {
        ShowEnergy();
        // Ends the former punch at its normal size, so changes in quick succession do not leave
        // the number enlarged.
        _energyText.Transform.KillTweens(complete: true);
        _energyText.Transform.PunchScale(new Vector2(_punchScaleAmount), _punchScaleDuration).InRealTime();
    }

    /// <summary>Victory waves bring nothing to buy.</summary>
    void RefreshVisibility() => _canvasGroup.FadeTo(_battle.IsBonusWave ? 0 : 1, FadeSeconds);

    void HandleVisuals(PantheonLaneId laneId, int deltaToDisplay, string? influencerName, EnergyCounterAnimationType type)
    {
        // The orchestrator's event carries a lane, and changes of the other lane are dropped here.
        if (laneId != _lane.LaneId) return;
        _animationInfosQueue.Enqueue(new EnergyCounterAnimationInfo(deltaToDisplay, influencerName, type));
        PlayNext();
    }

    void PlayNext()
    {
        if (!_animationInfosQueue.TryDequeue(out var next)) return;

        if (next.DeltaToDisplay != 0)
        {
            // A plus has to be added by hand, while a negative number brings its own minus: 3
            // becomes "+3" and -2 becomes "-2". Zero shows no delta, so a card can be named
            // without one.
            _deltaText.Value = next.DeltaToDisplay > 0 ? $"+{next.DeltaToDisplay}" : $"{next.DeltaToDisplay}";
            _deltaText.Color = next.DeltaToDisplay > 0 ? LaneColors.Gain : LaneColors.Rival;
            _deltaDisplayContainer.SetActive(true);
        }

        if (!string.IsNullOrEmpty(next.InfluencerName))
        {
            _influencerNameText.Value = next.InfluencerName;
            _influencerInfoContainer.SetActive(true);
        }

        Animate(next.AnimationType);
        // Drops the pending hide of an earlier change, which would otherwise fire midway and close
        // the texts just opened.
        World.Tweens.Kill(this);
        _influence.Fade(0, 1, 0.12f);
        _influence.Transform.KillTweens();
        _influence.Transform.LocalPosition = new Vector2(-30, 0);
        _influence.Transform.MoveLocalTo(Vector2.Zero, 0.25f).Eased(Ease.EaseOutBack).InRealTime();
        World.Tweens.Call(_influenceDuration, HideInfluenceInfoContainers).InRealTime().BoundTo(this);
    }

    /// <summary>
    /// Gain and Hit come with a sound, and Use dips the body through a negative punch without one.
    /// Any other type flashes the glow and leaves the body still.
    /// </summary>
    void Animate(EnergyCounterAnimationType type)
    {
        _body.KillTweens(complete: true);
        switch (type)
        {
            case EnergyCounterAnimationType.Gain:
                _body.PunchScale(new Vector2(0.15f), 0.3f, vibrato: 4).InRealTime();
                _audio.PlaySfx(_gainSound);
                break;
            case EnergyCounterAnimationType.Hit:
                _body.PunchPosition(new Vector2(8, 0), 0.35f).InRealTime();
                _audio.PlaySfx(_hitSound);
                break;
            case EnergyCounterAnimationType.Use:
                _body.PunchScale(new Vector2(-0.15f), 0.3f, vibrato: 2).InRealTime();
                break;
            default:
                _glow.Object.SetActive(true);
                // The previous fade ended at alpha 0, so the glow must be made opaque again before
                // it can fade out.
                _glow.Color = _glow.Color.WithAlpha(1);
                _glow.FadeTo(0, 0.7f).OnComplete(() => _glow.Object.SetActive(false));
                break;
        }
    }

    /// <summary>
    /// Runs when the display time is over and asks for the next change; with an empty queue
    /// PlayNext returns and the containers stay hidden.
    /// </summary>
    void HideInfluenceInfoContainers()
    {
        _influencerInfoContainer.SetActive(false);
        _deltaDisplayContainer.SetActive(false);
        PlayNext();
    }

    readonly record struct EnergyCounterAnimationInfo(
        int DeltaToDisplay, string? InfluencerName, EnergyCounterAnimationType AnimationType);
}
