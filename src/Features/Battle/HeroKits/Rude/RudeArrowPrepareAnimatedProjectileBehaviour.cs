namespace Brimvale.Features.Battle.HeroKits.Rude;

/// <summary>The arrows on Rude's string: one, two, or three for any other number.</summary>
public sealed class RudeArrowPrepareAnimatedProjectileBehaviour : Component
{
    public SceneObject OneArrowHolder;
    public SceneObject TwoArrowHolder;
    public SceneObject ThreeArrowHolder;

    public void SetArrowAmount(int amountOfProjectilesToShoot)
    {
        OneArrowHolder.SetActive(amountOfProjectilesToShoot == 1);
        TwoArrowHolder.SetActive(amountOfProjectilesToShoot == 2);
        ThreeArrowHolder.SetActive(amountOfProjectilesToShoot is not (1 or 2));
    }
}
