using Brimvale.Common.Battle;

namespace Brimvale.Common.Customization;

/// <summary>A look of the whole ball board.</summary>
public interface IBallsSkinDefinition : ICustomizationDefinition
{
    /// <summary>Only names: like all others, its templates and drawings are read when they are first used.</summary>
    IBallsSkinAssetsContainer AssetsContainer { get; }
}

/// <summary>What one skin shows.</summary>
public interface IBallsSkinAssetsContainer
{
    /// <summary>Its tile in the wardrobe.</summary>
    string UIPreviewItemSprite { get; }

    Color WallsColor { get; }
    Template<ABallsLevelBackgroundSkin> BackgroundPrefab { get; }

    /// <summary>The hand over the board.</summary>
    Template<ABallsSpawnerSkin> TopTolvatPrefab { get; }

    /// <summary>The tub.</summary>
    Template<ABallsReceiverSkin> BottomTolvatPrefab { get; }

    /// <summary>The hand that gathers the balls after a fight.</summary>
    Template<ABallsSpawnerSkin> TopTolvatUIPrefab { get; }

    Template<ABallSkin> BallPrefab { get; }

    /// <summary>Units by which the background is raised in the small preview.</summary>
    float SmallPreviewOffsetY { get; }

    float SmallPreviewScale { get; }
}
