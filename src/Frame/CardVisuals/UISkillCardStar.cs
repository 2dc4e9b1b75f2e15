/*
 * Switches a star's two marks independently, so one star can show both or neither.
 */
namespace Brimvale.UI.Cards;

public sealed class UISkillCardStar : Component
{
    SceneObject _enableWhenActive;
    SceneObject _enableWhenNew;

    public void Show(bool isActive, bool isNew)
    {
        _enableWhenActive.SetActive(isActive);
        _enableWhenNew.SetActive(isNew);
    }
}
