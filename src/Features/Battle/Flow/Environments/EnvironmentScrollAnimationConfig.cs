/*
 * Holds the speeds and durations of a run and derives both offsets on each call as speed times the
 * duration in force, so the scenery flag must be set before they are read.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.Flow;

public sealed class EnvironmentScrollAnimationConfig : Definition, IEnvironmentScrollAnimationConfig
{
    /// <summary>Units a second.</summary>
    float _playerMoveSpeed;

    /// <summary>Units a second at which enemies come nearer: the heroes' speed and their own.</summary>
    float _enemyMoveSpeed;

    float _scrollTransitionDuration;
    float _scrollDuration;
    Ease _scrollEase;
    bool _isChangingScrollBg;

    public float GetPlayerMoveSpeed() => _playerMoveSpeed;

    public float GetEnemyMoveSpeed() => _enemyMoveSpeed;

    public Ease GetScrollEase() => _scrollEase;

    public float GetEnemyOffset() => GetScrollDuration() * _enemyMoveSpeed;

    public float GetPlayerOffset() => GetScrollDuration() * _playerMoveSpeed;

    /// <summary>
    /// With durations of 1 and 2 seconds and a speed of 4, setting the flag moves the offset from 4
    /// to 8.
    /// </summary>
    public float GetScrollDuration() => _isChangingScrollBg ? _scrollTransitionDuration : _scrollDuration;

    public void SetChangingScrollBg(bool isChanging) => _isChangingScrollBg = isChanging;
}
