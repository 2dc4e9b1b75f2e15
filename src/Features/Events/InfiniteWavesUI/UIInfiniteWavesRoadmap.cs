/*
 * Draws the road from its cells, places the faces on it and scrolls to the player's wave.
 * UpdateItems redraws the cells for OwnWave, which is the real wave or, during a fill, the wave
 * that the animation has got to. Fill sets _filledTo to 0 and starts Climb, which raises it step
 * by step and clears it at the end. The cells are kept in ascending order of wave, on which ItemOf
 * relies.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Events.InfiniteWaves;
using Brimvale.UI.Places;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>The road across the sea, first wave at the bottom. After an attempt it fills up wave by wave, and the view follows.</summary>
public sealed class UIInfiniteWavesRoadmap : Component
{
    const float NORMAL_STEP_ANIM_TIME = 0.1f, SlowStepSeconds = 0.4f, SecondsBeforeFilling = 0.5f;
    const int SlowSteps = 5;

    ScrollView _scroller;
    SceneObject _cells;
    Template<UIInfiniteWavesRoadmapItem> _cell;
    Transform _sea;
    float _seaTileHeight = 960, _parallaxFactor = 0.4f;
    string _stepSound = "waves-step", _prizeSound = "claim-burst";

    readonly List<UIInfiniteWavesRoadmapItem> _items = [];
    IInfiniteWavesService _waves;
    IUserInfoService _users;
    IInstantiator _instantiator;
    IAudioService _audio;
    IHapticService _haptics;
    /// <summary>How far the road has filled, while it does.</summary>
    int? _filledTo;

    int LastWave => _waves.GetRoadmapRewards()[^1].Wave;
    /// <summary>
    /// Capped at the last prize's wave, because ItemOf finds no cell beyond it.
    /// </summary>
    int OwnWave => _filledTo ?? Math.Min(_waves.ReachedWave, LastWave);

    void Construct(IInfiniteWavesService waves, IUserInfoService users, IInstantiator instantiator, IAudioService audio,
        IHapticService haptics) => (_waves, _users, _instantiator, _audio, _haptics) = (waves, users, instantiator, audio, haptics);

    public void UpdateItems()
    {
        // Each new cell goes to the front of the list, so the one created last gets index 0 and
        // with it the first wave.
        var (prizes, faces) = (_waves.GetRoadmapRewards(), FacesByWave());
        while (_items.Count < prizes.Count) _items.Insert(0, _instantiator.Instantiate(_cell, _cells));
        foreach (var (index, prize) in prizes.Index()) _items[index].Show(prize, index, isLast: index == prizes.Count - 1, OwnWave, faces);
    }

    public void ScrollToPlayer() => ScrollTo(OwnWave, glide: false);

    public void Fill()
    {
        // Set before the next two calls, so that the road is drawn empty and the view starts at
        // its beginning.
        _filledTo = 0;
        UpdateItems();
        ScrollToPlayer();
        StartRoutine(Climb(Math.Min(_waves.ReachedWave, LastWave)));
    }

    /// <summary>
    /// The remainder makes the sea repeat: an offset of 3000 gives 1200, which wraps at 960 to 240.
    /// </summary>
    protected override void OnLateUpdate() => _sea.LocalPosition = new Vector2(0, -(_scroller.Offset * _parallaxFactor % _seaTileHeight));
    /// <summary>
    /// A fill that is cut off must not leave OwnWave stuck at a half-way wave.
    /// </summary>
    protected override void OnDisabled() => _filledTo = null;

    IEnumerator Climb(int goal)
    {
        yield return Wait.RealSeconds(SecondsBeforeFilling);
        for (var wave = 1; wave <= goal; wave++)
        {
            _filledTo = wave;
            UpdateItems();
            ScrollTo(wave, glide: true);
            var item = ItemOf(wave);
            item.Celebrate(wave);
            _audio.PlaySfx(wave == item.Wave ? _prizeSound : _stepSound);
            _haptics.TriggerLightImpact();
            // The last five steps are slow. With a goal of 12, waves 1 to 7 take 0.1 seconds each
            // and waves 8 to 12 take 0.4; a goal of 5 or less is slow throughout.
            yield return Wait.RealSeconds(wave > goal - SlowSteps ? SlowStepSeconds : NORMAL_STEP_ANIM_TIME);
        }
        _filledTo = null;
    }

    UIInfiniteWavesRoadmapItem ItemOf(int wave) => _items.Find(item => item.Wave >= wave)!;

    void ScrollTo(int wave, bool glide)
    {
        // The layout is brought up to date first, because the target's position is needed next. A
        // player who is dragging keeps control of the view.
        World.Interface.UpdateLayout();
        if (!_scroller.IsDragging) _scroller.ScrollTo(ItemOf(wave).NodeOf(wave), glide);
    }

    // One face to a wave: the player's, else that of the best placed.
    Dictionary<int, Place> FacesByWave()
    {
        var me = _users.GetPlayerUserInfo();
        // The player's face goes in first and TryAdd keeps what is there, so others cannot replace
        // it. The group comes sorted by rank, so the better placed wins a shared wave.
        Dictionary<int, Place> faces = new() { [OwnWave] = new Place(0, me.Name, me, "", "", IsOwn: true) };
        foreach (var other in _waves.GetLocalLeaderboardPlayers().Where(player => !player.GetUserInfo().IsLocalPlayer))
        {
            var wave = (int)InfiniteWavesScoreHelper.ConvertToDisplayScore(other.GetPoints(), _waves.GetCurrentLeague());
            // A player with no cleared wave gets no face, and one beyond the road's end stands on
            // its last wave.
            if (wave > 0) faces.TryAdd(Math.Min(wave, LastWave), Place.Of(other, "", ""));
        }
        return faces;
    }
}
