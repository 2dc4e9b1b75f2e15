/*
 * Shows the icon, rarity and amount of one pet's copies from a summon, and can make them pop in.
 * Display fills the item and leaves it at full size; StartAnimation, called after it, shrinks the
 * face to nothing and grows it back after a delay.
 */
using System.Numerics;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Pets;

/// <summary>One hatched copy in the result of a summon.</summary>
public sealed class UIPetSummonCopyRewardWithAmount : UIRewardDisplayItemBase
{
    Text _amountText;
    Image _iconImage;
    Image _rarityBackground;

    /// <summary>What grows; the effect stands beside it.</summary>
    Transform _face;

    UIPetBurst _spawnEffect;
    IPetsService _pets;

    void Construct(IPetsService pets) => _pets = pets;

    public override void Display(IRewardInfo rewardInfo)
    {
        // A pet id that the service doesn't know ends here too, with the same message, and the
        // item keeps its former content.
        if (rewardInfo is not ISpecificPetCopyRewardInfo copies || _pets.GetPetServiceItem(copies.GetPetId()) is not { } pet)
        {
            Log.Error("rewardInfo is not ISpecificPetCopyRewardInfo");
            return;
        }

        // A growth still running from the former content would go on scaling the new one.
        _face.KillTweens();
        _face.LocalScale = Vector2.One;
        _iconImage.Sprite = pet.PetDefinition.GetIcon();
        _rarityBackground.Sprite = pet.Rarity.TileBackground;
        _amountText.Value = $"x{copies.GetAmount()}";
        _amountText.Object.SetActive(copies.GetAmount() > 1);
    }

    public void StartAnimation(float scaleDuration, float delay)
    {
        _face.LocalScale = Vector2.Zero;
        _face.ScaleTo(1, scaleDuration).After(delay).Eased(Ease.EaseOutBack).InRealTime();
        // Shares the delay and the real time of the growth, so the effect plays as the face begins
        // to grow.
        World.Tweens.Call(delay, _spawnEffect.Play).InRealTime().BoundTo(_face);
    }
}
