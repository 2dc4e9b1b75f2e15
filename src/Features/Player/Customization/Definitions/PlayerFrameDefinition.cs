/*
 * Adds a frame's own picture, its background and the hide-while-locked flag to the shared unlock
 * data.
 */
using Brimvale.Common.Customization;

namespace Brimvale.Features.Customization;

public sealed class PlayerFrameDefinition : BaseCustomizationDefinition, IPlayerFrameDefinition
{
    string frame = "";
    string background = "";
    bool hideIfLocked;

    public string Frame => frame;
    public string Background => background;
    public bool HideIfLocked => hideIfLocked;
}
