using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Where lanes and panels are in one layout of the battle area.</summary>
public sealed class WorldRepositionSettings
{
    EBattleAreaVisibility _visibility;

    // Units by which the battlefield rises.
    float _yMaskOffset;
    float _yTopLaneOffset;
    float _yBottomLaneOffset;

    /// <summary>A share of half the window's height above its middle.</summary>
    float _centerYPositionForCenteredLayout = 0.34375f;

    // Pixels.
    float _topContainerHeightForLayout = 680;
    float _bottomContainerHeightForLayout = 650;
    float _battleHudYOffset = 320;

    public EBattleAreaVisibility Visibility => _visibility;
    public float YMaskOffset => _yMaskOffset;
    public float YTopLaneOffset => _yTopLaneOffset;
    public float YBottomLaneOffset => _yBottomLaneOffset;
    public float CenterYPositionForCenteredLayout => _centerYPositionForCenteredLayout;
    public float TopContainerHeightForLayout => _topContainerHeightForLayout;
    public float BottomContainerHeightForLayout => _bottomContainerHeightForLayout;
    public float BattleHudYOffset => _battleHudYOffset;
}
