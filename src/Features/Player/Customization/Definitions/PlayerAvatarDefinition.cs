/*
 * Adds an avatar's icon, its other ids and the hide-while-locked flag to the shared unlock data;
 * UnlockAvatarById in CustomizationService also searches by OldDefinitionId.
 */
using Brimvale.Common.Customization;

namespace Brimvale.Features.Customization;

public sealed class PlayerAvatarDefinition : BaseCustomizationDefinition, IPlayerAvatarDefinition
{
    string icon = "";
    string oldDefinitionId = "";
    string remoteEquivalentId = "";
    bool hideIfLocked;

    public string Icon => icon;
    public string OldDefinitionId => oldDefinitionId;
    public string RemoteEquivalentId => remoteEquivalentId;
    public bool HideIfLocked => hideIfLocked;
}
