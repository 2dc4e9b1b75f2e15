namespace Brimvale.Common.Costs;

public static class StorePrices
{
    /// <summary>A price that is a cent short of a whole number, with the currency where the store puts it.</summary>
    public static string JustBelow(float whole, ICostInfo cost, IIAPProductDefinition product)
    {
        var (number, isSymbolFirst) = ((whole - 0.01).ToString("F2"), true);
        var symbol = (cost as ICostWithCurrencySymbol)?.GetCurrencySymbol(product, ref isSymbolFirst);
        return isSymbolFirst ? symbol + number : number + symbol;
    }
}
