using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Customization;

/// <summary>Every cosmetic of the game, in the order of the wardrobe.</summary>
public sealed class CustomizationConfig : Definition
{
    public PlayerAvatarDefinition[] AvatarDefinitions = [];
    public PlayerFrameDefinition[] FrameDefinitions = [];
    public BallsSkinDefinition[] BallsSkinDefinitions = [];

    /// <summary>The level, as the player sees it, from which the wardrobe shows the boards.</summary>
    public int SkinPanelUnlockLevel = 50;

    protected override void OnLoaded()
    {
        RequireOneDefault(BallsSkinDefinitions, "skins");
        RequireOneDefault(AvatarDefinitions, "avatars");
        RequireOneDefault(FrameDefinitions, "frames");
    }

    static void RequireOneDefault(IEnumerable<BaseCustomizationDefinition> definitions, string kind)
    {
        var count = definitions.Count(definition => definition.IsDefaultEquipped);
        if (count != 1) throw new InvalidDataException($"Invalid Customization Config: {count} {kind} marked as default (1 expected)");
    }
}
