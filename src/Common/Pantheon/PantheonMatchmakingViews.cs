namespace Brimvale.Common.Pantheon;

/// <summary>What the league's overlay shows while an opponent is looked for.</summary>
public interface IPantheonMatchmakingSearchView
{
    /// <param name="waitBeforePlayerFoundAnimation">Seconds until the opponent may be shown as found.</param>
    /// <param name="onCancelSearchClick">To be called when the player calls the search off.</param>
    /// <param name="onSnapshotReady">To be called when the opponent's team is ready.</param>
    void Search(float waitBeforePlayerFoundAnimation, Action onCancelSearchClick, Action onSnapshotReady);
}

/// <summary>What the league's overlay shows once the opponent is known.</summary>
public interface IPantheonMatchmakingVersusView
{
    /// <summary>0 holds the animation while the battle loads.</summary>
    float AnimationSpeed { set; }
}
