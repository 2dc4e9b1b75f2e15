/*
 * Carries a player's hero and gear figures to and from JSON. FromJson cuts and cleans the texts it
 * reads, and gives a blank record for malformed JSON or for gear averages that aren't finite.
 */
using Brimvale.Common.Players;
using Newtonsoft.Json;

namespace Brimvale.Features.Users;

public sealed class UserBattleInfo : IUserBattleInfo
{
    /// <summary>
    /// Json.NET reads and writes these public fields by name, so renaming one breaks the exchange
    /// with records already shared.
    /// </summary>
    public string SelectedHeroID = "";
    public string SelectedHeroPower = "0";
    public float GearRarityAverage;
    public float GearLevelAverage;
    public int HeroLevel;

    public static UserBattleInfo FromJson(string? json)
    {
        try
        {
            var info = JsonConvert.DeserializeObject<UserBattleInfo>(json ?? "") ?? new();
            info.SelectedHeroID = info.SelectedHeroID.Tamed(ForeignWords.LongestId);
            info.SelectedHeroPower = info.SelectedHeroPower.Tamed(ForeignWords.LongestName);
            // One test covers both averages: NaN or infinity in either spoils the sum, so NaN and
            // 3 give NaN and the whole record is dropped.
            return float.IsFinite(info.GearRarityAverage + info.GearLevelAverage) ? info : new();
        }
        catch (Exception failure) when (failure is JsonException or OverflowException)
        {
            return new UserBattleInfo();
        }
    }

    public string GetSelectedHeroID() => SelectedHeroID;
    public string GetSelectedHeroPowerString() => SelectedHeroPower;
    public float GetGearRarityAverage() => GearRarityAverage;
    public float GetGearLevelAverage() => GearLevelAverage;
    public int GetHeroLevel() => HeroLevel;
    public string ToJson() => JsonConvert.SerializeObject(this);
}
