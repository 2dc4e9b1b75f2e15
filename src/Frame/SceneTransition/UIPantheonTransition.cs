/*
 * Leads through two views that take turns in _view. ShowAsync opens the search and answers whether
 * the change goes on; HideAsync replaces it with the versus picture, which stops halfway until
 * BattleStartedSignal arrives. A cancelled search and a started battle both end in FadeAway, which
 * destroys the view and switches the object off.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.SceneTransition;

/// <summary>The league's overlay: a search that can be called off, then a versus picture that holds until the battle has started.</summary>
public sealed class UIPantheonTransition : Component, ISceneTransitionOverlay
{
    CanvasGroup _fadingCanvasGroup;
    Template<IPantheonMatchmakingSearchView> _searchView;
    Template<IPantheonMatchmakingVersusView> _versusView;
    RangeFloat _matchmakingSearchDuration = new(2, 4);
    float _foundPlayerAnimationDuration = 2;
    float _fadeInDuration = 0.1f;
    float _fadeAwayDuration = 0.1f;
    float _firstVersusAnimationPartDuration = 0.75f;
    float _secondVersusAnimationPartDuration = 0.75f;

    SignalBus _signalBus;
    IInstantiator _instantiator;
    SceneObject? _view;

    void Construct(SignalBus signalBus, IInstantiator instantiator) => (_signalBus, _instantiator) = (signalBus, instantiator);

    public async Task<bool> ShowAsync()
    {
        Object.SetActive(true);
        _ = Fade(0, 1, _fadeInDuration);
        var (isSearchCanceled, isSnapshotReady) = (false, false);
        var searchTime = _matchmakingSearchDuration.GetRandom(World.Random);
        var searchEnd = Clock.RealTime + searchTime;
        // The time for showing the found player is taken off the search: of 3 seconds drawn, 1 is
        // for searching and 2 for the animation.
        Open(_searchView).Search(searchTime - _foundPlayerAnimationDuration, () => isSearchCanceled = true, () => isSnapshotReady = true);

        // A snapshot that is ready early still waits for the drawn time, and a late one prolongs
        // it; cancelling ends the wait at once.
        await World.Scheduler.Until(() => isSearchCanceled || (isSnapshotReady && Clock.RealTime >= searchEnd), Lifetime);
        if (isSearchCanceled) FadeAway();
        return !isSearchCanceled;
    }

    public async Task HideAsync()
    {
        // The halves close over the road.
        var search = _view;
        // Cleared so that Open doesn't destroy the search view, which must stay visible until the
        // versus picture has covered it.
        _view = null;
        var versus = Open(_versusView);
        await World.Scheduler.RealDelay(_firstVersusAnimationPartDuration, Lifetime);
        search?.Destroy();
        versus.AnimationSpeed = 0;
        // HideAsync completes here with the picture frozen; the handler plays the rest.
        _signalBus.Subscribe<BattleStartedSignal>(OnBattleStarted);

        void OnBattleStarted()
        {
            // Each HideAsync subscribes anew, so the handler must leave after one signal or it
            // would run again at the next battle.
            _signalBus.Unsubscribe<BattleStartedSignal>(OnBattleStarted);
            versus.AnimationSpeed = 1;
            World.Tweens.Call(_secondVersusAnimationPartDuration, FadeAway).InRealTime().BoundTo(this);
        }
    }

    T Open<T>(Template<T> template) where T : class
    {
        _view?.Destroy();
        _view = _instantiator.Instantiate((Template)template, Object);
        return _view.GetComponentInChildren<T>()!;
    }

    void FadeAway() => Fade(1, 0, _fadeAwayDuration).OnComplete(() =>
    {
        _view?.Destroy();
        Object.SetActive(false);
    });

    Tween Fade(float from, float to, float seconds)
    {
        // Ends a fade still in progress, so that two never write the same alpha.
        World.Tweens.Kill(this);
        _fadingCanvasGroup.Alpha = from;
        return World.Tweens.Between(from, to, seconds, alpha => _fadingCanvasGroup.Alpha = alpha)
            .Eased(Ease.EaseInCubic).InRealTime().BoundTo(this);
    }
}
