/*
 * Gives avatars, frames and ball skins an item class each over the shared BaseCustomizationItem,
 * which receives the definition, the display order and the saved flags. The classes add only a
 * typed view of the definition, so that widgets can read pictures without casting, and a factory.
 */
using Brimvale.Common.Customization;

namespace Brimvale.Features.Customization;

public sealed class PlayerAvatarItem(IPlayerAvatarDefinition definition, int displayOrder, UnlockableCustomizationRepositoryItem saved)
    : BaseCustomizationItem(definition, displayOrder, saved), IPlayerAvatarItem
{
    /// <summary>
    /// The cast rests on the constructor, which takes only this type of definition and hands it to
    /// the base class.
    /// </summary>
    public IPlayerAvatarDefinition Definition => (IPlayerAvatarDefinition)BaseDefinition;

    /// <summary>
    /// The type arguments repeat the constructor's parameters in their order, then name the
    /// product; change both together.
    /// </summary>
    public sealed class Factory : Factory<IPlayerAvatarDefinition, int, UnlockableCustomizationRepositoryItem, PlayerAvatarItem>;
}

public sealed class PlayerFrameItem(IPlayerFrameDefinition definition, int displayOrder, UnlockableCustomizationRepositoryItem saved)
    : BaseCustomizationItem(definition, displayOrder, saved), IPlayerFrameItem
{
    public IPlayerFrameDefinition Definition => (IPlayerFrameDefinition)BaseDefinition;

    public sealed class Factory : Factory<IPlayerFrameDefinition, int, UnlockableCustomizationRepositoryItem, PlayerFrameItem>;
}

public sealed class BallsSkinItem(IBallsSkinDefinition definition, int displayOrder, UnlockableCustomizationRepositoryItem saved)
    : BaseCustomizationItem(definition, displayOrder, saved), IBallsSkinItem
{
    public IBallsSkinDefinition Definition => (IBallsSkinDefinition)BaseDefinition;

    public sealed class Factory : Factory<IBallsSkinDefinition, int, UnlockableCustomizationRepositoryItem, BallsSkinItem>;
}
