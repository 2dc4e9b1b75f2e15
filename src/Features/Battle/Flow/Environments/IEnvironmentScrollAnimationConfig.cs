namespace Brimvale.Features.Battle.Flow;

/// <summary>The timing of the run from one fight to the next.</summary>
public interface IEnvironmentScrollAnimationConfig
{
    float GetPlayerMoveSpeed();

    float GetEnemyMoveSpeed();

    Ease GetScrollEase();

    /// <summary>How far beyond their places on the screen enemies appear when a run starts.</summary>
    float GetEnemyOffset();

    /// <summary>How far heroes and camera move in one run.</summary>
    float GetPlayerOffset();

    float GetScrollDuration();

    /// <summary>Makes runs longer while one scenery gives way to another.</summary>
    void SetChangingScrollBg(bool isChanging);
}
