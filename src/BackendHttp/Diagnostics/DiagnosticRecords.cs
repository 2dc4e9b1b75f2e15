/*
 * Holds the JSON shapes that the diagnostic calls send and receive. The largest,
 * CodegenEchoMessage, goes out and comes back as the same type, so a caller can compare the two
 * field by field and see what the mapping lost. Its field names tell which case each is meant to
 * carry, such as an empty list or a null string, but nothing here fills or checks them: that is up
 * to the caller. The JsonProperty names are the wire format, so C# names can change freely while
 * those can't.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class CodegenEchoMessage
{
    [JsonProperty("null_message")] public CodegenEchoSubMessage? NullMessage { get; set; }
    [JsonProperty("filled_message")] public CodegenEchoSubMessage? FilledMessage { get; set; }
    /// <summary>
    /// The string-keyed maps differ only in their value type, so that each kind of value is tried
    /// once as a map entry.
    /// </summary>
    [JsonProperty("string_string_map")] public Dictionary<string, string>? StringStringMap { get; set; }
    [JsonProperty("string_int32_map")] public Dictionary<string, int>? StringInt32Map { get; set; }
    /// <summary>
    /// As longs these values keep whole numbers beyond 2^53: 9007199254740993 survives, where a
    /// double would round it to 9007199254740992.
    /// </summary>
    [JsonProperty("string_int64_map")] public Dictionary<string, long>? StringInt64Map { get; set; }
    [JsonProperty("string_double_map")] public Dictionary<string, double>? StringDoubleMap { get; set; }
    [JsonProperty("string_bool_map")] public Dictionary<string, bool>? StringBoolMap { get; set; }
    [JsonProperty("string_message_map")] public Dictionary<string, CodegenEchoSubMessage>? StringMessageMap { get; set; }
    [JsonProperty("string_enum_map")] public Dictionary<string, EnumValue>? StringEnumMap { get; set; }
    /// <summary>
    /// JSON object keys are strings, so the pair 1 and 2 travels as "1":2 and the key is parsed
    /// back to an int. A key that is no whole number can't be read.
    /// </summary>
    [JsonProperty("int32_int32_map")] public Dictionary<int, int>? Int32Int32Map { get; set; }
    [JsonProperty("int32_string_map")] public Dictionary<int, string>? Int32StringMap { get; set; }
    /// <summary>
    /// A list can be null or empty, and the two differ: a field left out of the JSON stays null,
    /// while [] gives a list with no items.
    /// </summary>
    [JsonProperty("int32_list_empty")] public List<int>? Int32ListEmpty { get; set; }
    [JsonProperty("int32_list_single_item")] public List<int>? Int32ListSingleItem { get; set; }
    [JsonProperty("int32_list_multi_item")] public List<int>? Int32ListMultiItem { get; set; }
    [JsonProperty("int64_list_empty")] public List<long>? Int64ListEmpty { get; set; }
    [JsonProperty("int64_list_single_item")] public List<long>? Int64ListSingleItem { get; set; }
    [JsonProperty("int64_list_multi_item")] public List<long>? Int64ListMultiItem { get; set; }
    [JsonProperty("bool_list_empty")] public List<bool>? BoolListEmpty { get; set; }
    [JsonProperty("bool_list_single_item")] public List<bool>? BoolListSingleItem { get; set; }
    [JsonProperty("bool_list_multi_item")] public List<bool>? BoolListMultiItem { get; set; }
    [JsonProperty("double_list_empty")] public List<double>? DoubleListEmpty { get; set; }
    [JsonProperty("double_list_single_item")] public List<double>? DoubleListSingleItem { get; set; }
    [JsonProperty("double_list_multi_item")] public List<double>? DoubleListMultiItem { get; set; }
    [JsonProperty("message_list_empty")] public List<CodegenEchoSubMessage>? MessageListEmpty { get; set; }
    [JsonProperty("message_list_single_item")] public List<CodegenEchoSubMessage>? MessageListSingleItem { get; set; }
    [JsonProperty("message_list_multi_item")] public List<CodegenEchoSubMessage>? MessageListMultiItem { get; set; }
    [JsonProperty("string_list_empty")] public List<string>? StringListEmpty { get; set; }
    [JsonProperty("string_list_single_item")] public List<string>? StringListSingleItem { get; set; }
    [JsonProperty("string_list_multi_item")] public List<string>? StringListMultiItem { get; set; }
    [JsonProperty("enum_list_empty")] public List<EnumValue>? EnumListEmpty { get; set; }
    [JsonProperty("enum_list_single_item")] public List<EnumValue>? EnumListSingleItem { get; set; }
    [JsonProperty("enum_list_multi_item")] public List<EnumValue>? EnumListMultiItem { get; set; }
    [JsonProperty("null_string")] public string? NullString { get; set; }
    /// <summary>
    /// The number and bool fields aren't nullable, so a missing value reads as 0 or false and can't
    /// be told from one that was sent as such.
    /// </summary>
    [JsonProperty("null_int32")] public int NullInt32 { get; set; }
    [JsonProperty("null_int64")] public long NullInt64 { get; set; }
    [JsonProperty("null_bool")] public bool NullBool { get; set; }
    [JsonProperty("null_double")] public double NullDouble { get; set; }
    [JsonProperty("empty_string")] public string? EmptyString { get; set; }
    [JsonProperty("filled_string")] public string? FilledString { get; set; }
    [JsonProperty("filled_int32")] public int FilledInt32 { get; set; }
    [JsonProperty("filled_int64")] public long FilledInt64 { get; set; }
    [JsonProperty("filled_bool")] public bool FilledBool { get; set; }
    [JsonProperty("filled_double")] public double FilledDouble { get; set; }
    /// <summary>
    /// When the JSON leaves this out it reads as ENUM_VAL_1, the member with the number 0.
    /// </summary>
    [JsonProperty("filled_enum")] public EnumValue FilledEnum { get; set; }
}

/// <summary>
/// Used on its own, in lists and as a map value, so a change here shows in all those places of
/// CodegenEchoMessage.
/// </summary>
public sealed class CodegenEchoSubMessage
{
    [JsonProperty("string_int64_map")] public Dictionary<string, long>? StringInt64Map { get; set; }
    [JsonProperty("repeated_string")] public List<string>? RepeatedString { get; set; }
    [JsonProperty("int32_field")] public int Int32Field { get; set; }
    [JsonProperty("int64_field")] public long Int64Field { get; set; }
}

public sealed class GenericRpcMessageContainer
{
    [JsonProperty("rpc")] public Rpc? Rpc { get; set; }
}

public sealed class Rpc
{
    /// <summary>
    /// These three are plain strings to the client: a payload that is itself JSON has to be turned
    /// into text by the caller first.
    /// </summary>
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("payload")] public string? Payload { get; set; }
    [JsonProperty("http_key")] public string? HttpKey { get; set; }
}

public sealed class SleepReq
{
    /// <summary>
    /// SleepAsync reads this value itself and names the query parameter on its own, so renaming the
    /// JSON property doesn't change that call.
    /// </summary>
    [JsonProperty("duration")] public int Duration { get; set; }
}

public sealed class EchoResponse
{
    [JsonProperty("ips")] public List<string>? Ips { get; set; }
}

public sealed class ServerTime
{
    [JsonProperty("epoch_seconds")] public long EpochSeconds { get; set; }
}

public sealed class StringValue
{
    [JsonProperty("value")] public string? Value { get; set; }
}

/// <summary>
/// Numbers follow from the order, 0 and 1, so a member put in front would shift the others.
/// Json.NET can read an enum from its name too, so renaming a member matters as much as moving it.
/// </summary>
public enum EnumValue
{
    ENUM_VAL_1,
    ENUM_VAL_2,
}
