using System.Numerics;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>A runner's face and place on a lane.</summary>
public sealed class UITolvatRaceTierPlayerAvatar : Component
{
    /// <summary>From the track's middle to a face at either end of it, and to one that has just left it.</summary>
    const float Reach = 345, Beyond = 470;

    /// <summary>Another face covers the number if it stands less than this behind or ahead.</summary>
    const float CoversFromBehind = 48, CoversFromAhead = 104;

    UIPlayerAvatarWithFrame _avatarWithFrame;
    Text _rankText;
    SceneObject _rankPlate, _localPlayerName;

    ITolvatRaceService _race;

    public TolvatRacePlayerInfo Player { get; private set; }
    public UITolvatRaceTierItem? CurrentTierItem { get; set; }
    public float OutOfSight => Beyond;

    void Construct(ITolvatRaceService race) => _race = race;

    public void SetData(TolvatRacePlayerInfo player)
    {
        Player = player;
        _avatarWithFrame.ShowPlayer(player);
        _rankText.Value = $"{player.Rank}";
        _localPlayerName.SetActive(player.IsLocalPlayer);
    }

    public float GetPositionForTierInParent(long balls) =>
        float.Lerp(-Reach, Reach, Maths.Clamp01(_race.GetCurrentTierProgress01ForPlayerForTotalBallsCollected(balls)));

    /// <summary>Half a number would read as another place, so a covered one is not shown at all.</summary>
    public void ShowRankUnlessCoveredBy(ReadOnlySpan<UITolvatRaceTierPlayerAvatar> inFront)
    {
        var isCovered = false;
        foreach (var other in inFront)
            isCovered |= other.Transform.LocalPosition.X - Transform.LocalPosition.X is > -CoversFromBehind and < CoversFromAhead;
        _rankPlate.SetActive(!isCovered);
    }

    public void StandAt(float x)
    {
        Transform.KillTweens();
        Transform.LocalPosition = new Vector2(x, 0);
    }

    public Tween RunTo(float x, float seconds) => Transform.MoveLocalTo(new Vector2(x, 0), seconds).InRealTime();
}
