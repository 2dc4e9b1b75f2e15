using Brimvale.Common.Pantheon;
using Brimvale.Engine;

namespace Brimvale.Desktop.StandIns;

/// <summary>Stands in both places of the league's overlay: there is no opponent to look for or to show.</summary>
public sealed class NoMatchmaking : Component, IPantheonMatchmakingSearchView, IPantheonMatchmakingVersusView
{
    SceneObject _cancelButton;
    Action? _cancel;

    public float AnimationSpeed { get; set; }

    public void Search(float waitBeforePlayerFoundAnimation, Action onCancelSearchClick, Action onSnapshotReady)
    {
        _cancel = onCancelSearchClick;
        _cancelButton.SetActive(true);
        onSnapshotReady();
    }

    void BUTTON_Cancel() => _cancel?.Invoke();
}
