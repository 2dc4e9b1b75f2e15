/*
 * Maps ISO currency codes to signs by an exact match: "EUR" gives "€", while "eur" comes back
 * unchanged.
 */
namespace Zarnok.Live.Utils;

public static class CurrencyHelper
{
    /// <summary>The code itself where no sign is known.</summary>
    public static string GetCurrencyCharacter(string isoCurrencyCode) => isoCurrencyCode switch
    {
        "JPY" or "CNY" => "¥",
        "USD" => "$",
        "RUB" => "₽",
        "KRW" => "₩",
        "UAH" => "₴",
        "EUR" => "€",
        "GBP" => "£",
        "INR" => "₹",
        "TRY" => "₺",
        "VND" => "₫",
        "BRL" => "R$",
        _ => isoCurrencyCode,
    };
}
