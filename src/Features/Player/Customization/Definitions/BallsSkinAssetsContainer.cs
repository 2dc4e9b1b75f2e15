/*
 * Holds the looks of one ball skin: the preview sprite, the wall colour, the prefabs for the board
 * and the placing of the small preview. The fields carry the values of the definition, and the
 * properties hand them out read-only through IBallsSkinAssetsContainer.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Customization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Customization;

public sealed class BallsSkinAssetsContainer : Definition, IBallsSkinAssetsContainer
{
    string uiPreviewItemSprite = "";
    Color uiWallsColor = Color.White;
    Template<ABallsLevelBackgroundSkin> backgroundPrefab;
    Template<ABallsSpawnerSkin> topTolvatPrefab;
    Template<ABallsReceiverSkin> bottomTolvatPrefab;

    /// <summary>Without one the board's hand also gathers the balls.</summary>
    Template<ABallsSpawnerSkin>? _topTolvatUIPrefab;

    Template<ABallSkin> ballPrefab;
    float smallPreviewOffsetY;
    /// <summary>
    /// Starts at 1, because a float left out of the definition would be 0.
    /// </summary>
    float smallPreviewScale = 1;

    public string UIPreviewItemSprite => uiPreviewItemSprite;
    public Color WallsColor => uiWallsColor;
    public Template<ABallsLevelBackgroundSkin> BackgroundPrefab => backgroundPrefab;
    public Template<ABallsSpawnerSkin> TopTolvatPrefab => topTolvatPrefab;
    public Template<ABallsReceiverSkin> BottomTolvatPrefab => bottomTolvatPrefab;
    /// <summary>
    /// The choice is made here, so callers need no check of their own: without a UI prefab they get
    /// the same one as from TopTolvatPrefab.
    /// </summary>
    public Template<ABallsSpawnerSkin> TopTolvatUIPrefab => _topTolvatUIPrefab ?? topTolvatPrefab;
    public Template<ABallSkin> BallPrefab => ballPrefab;
    public float SmallPreviewOffsetY => smallPreviewOffsetY;
    public float SmallPreviewScale => smallPreviewScale;
}
