namespace Brimvale.Features.Battle.Cards;

static class SkillCardPrice
{
    const int Step = 5;

    /// <summary>Takes off the buyer's discount and rounds down to five balls. A card that cannot be had stays beyond any purse.</summary>
    public static int Discounted(int price, RuntimeStatsContainer buyer)
    {
        if (price == int.MaxValue) return price;

        var discount = Math.Clamp(BigFloat.ClampToFloat(buyer[SA.SkillDiscount]), 0, 100);
        return (int)((100 - discount) * price / 100 / Step) * Step;
    }
}
