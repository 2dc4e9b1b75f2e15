/*
 * Plays the opening of a chest and then opens the reward panel with what was granted. Open
 * collects the rewards in a list and starts the Show routine, which ends in Reveal; an inactive
 * picture skips straight to Reveal. The rewards are granted before they get here, so this only
 * shows them.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>A chest that trembles, springs open and hands what has been granted to the reward panel.</summary>
public sealed class UIGearChestPicture : Component
{
    const float TrembleSeconds = 0.4f, OpenSeconds = 0.55f;

    /// <summary>
    /// Granted but not yet handed to the panel. Reveal empties it, so anything left when the
    /// picture is disabled means that the opening was cut short.
    /// </summary>
    readonly List<IRewardInfo> _unseen = [];

    Image _picture;
    string _closedSprite = "", _openSprite = "";

    /// <summary>Covers the screen while the chest opens.</summary>
    SceneObject _blocker;

    ScenePanels _panels;
    IAudioService _audio;

    public bool IsOpening => _blocker.ActiveSelf;

    void Construct(ScenePanels panels, IAudioService audio) => (_panels, _audio) = (panels, audio);

    public void Open(IEnumerable<IRewardInfo> granted)
    {
        _unseen.AddRange(granted);
        if (IsActiveAndEnabled) StartRoutine(Show());
        else Reveal(onClosed: null);
    }

    /// <summary>
    /// An opening that was cut short leaves the blocker on and perhaps the open sprite, so both are
    /// reset here.
    /// </summary>
    protected override void OnEnabled() => Shut();

    // The player has left while the chest was opening, and must still learn what it held.
    protected override void OnDisabled()
    {
        if (_unseen.Count > 0) World.Tweens.Call(0, () => Reveal(onClosed: null)).InRealTime();
    }

    IEnumerator Show()
    {
        _blocker.SetActive(true);
        _audio.PlaySfx("chest-shake");
        // Finishes a running tween first, so that the new punch starts from the resting pose.
        _picture.Transform.KillTweens(complete: true);
        _picture.Transform.PunchRotation(12, TrembleSeconds).InRealTime();
        yield return Wait.RealSeconds(TrembleSeconds);

        _picture.Sprite = _openSprite;
        _picture.Transform.JPunch(new(0.18f));
        _audio.PlaySfx("chest-open");
        World.Effects.Play("chest-open", Transform);
        yield return Wait.RealSeconds(OpenSeconds);

        _blocker.SetActive(false);
        Reveal(Shut);
    }

    void Reveal(Action? onClosed)
    {
        // The panel gets its own copy, as the shared list is cleared next. A second call then
        // finds nothing and opens no empty panel.
        List<IRewardInfo> granted = [.. _unseen];
        _unseen.Clear();
        if (granted.Count > 0) _panels.Current?.Open<IRewardPanel>(new UIRewardPanelData(granted, onClosed));
    }

    void Shut()
    {
        _picture.Sprite = _closedSprite;
        _blocker.SetActive(false);
    }
}
