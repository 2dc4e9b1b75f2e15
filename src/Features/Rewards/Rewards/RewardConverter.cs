using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brimvale.Features.Rewards;

/// <summary>Saves a reward as the fields of its record and reads it back unclaimed; a kind that is gone reads as null.</summary>
sealed class RewardConverter(RewardsSerializationService kinds, ILog log) : JsonConverter
{
    public override bool CanConvert(Type objectType) => typeof(IReward).IsAssignableFrom(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if ((value as IReward)?.GetRewardData() is not { } data)
        {
            writer.WriteNull();
            return;
        }

        writer.WriteStartObject();
        foreach (var field in data.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            writer.WritePropertyName(field.Name);
            serializer.Serialize(writer, field.GetValue(data));
        }

        writer.WriteEndObject();
    }

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // No reward is no fault: most blocks of the mine hold none.
        if (reader.TokenType == JsonToken.Null) return null;
        if (JToken.Load(reader) is not JObject saved)
        {
            log.Error($"[RewardConverter] Failed to read reward (deleted reward type) at path: {reader.Path}");
            return null;
        }

        if (saved[nameof(RewardData.RewardType)]?.ToObject<ERewardType>() is not { } kind)
        {
            log.Info($"[RewardConverter] Missing RewardType. json={saved.ToString(Formatting.None)}");
            return null;
        }

        if (kinds.GetRewardDataType(kind) is not { } type) return null;
        try
        {
            return kinds.CreateReward((RewardData?)saved.ToObject(type, serializer), kind);
        }
        catch (Exception failure) when (failure.GetBaseException() is KeyNotFoundException gone)
        {
            // A piece of gear that is gone must not take the whole document with it.
            log.Warning($"[RewardConverter] {gone.Message}");
            return null;
        }
    }
}
