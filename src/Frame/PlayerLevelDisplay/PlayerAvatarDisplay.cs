using Brimvale.Common.Campaign;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The player's picture: the face of the equipped hero.</summary>
public sealed class PlayerAvatarDisplay : Component
{
    Image _portrait;
    IMainChapterService _chapters;

    void Construct(IMainChapterService chapters) => _chapters = chapters;

    public void UpdatePlayerAvatar() => _portrait.Sprite = _chapters.GetEquippedHeroDefinition()?.GetPreviewIconHead();

    protected override void OnEnabled()
    {
        _chapters.OnEquippedHeroChanged += UpdatePlayerAvatar;
        UpdatePlayerAvatar();
    }

    protected override void OnDisabled() => _chapters.OnEquippedHeroChanged -= UpdatePlayerAvatar;
}
