/*
 * Adds a repair step to the contract that Json.NET builds for an object type. CreateObjectContract
 * finds by reflection which members need care and registers a callback, which then runs whenever
 * such an object has been read or populated. The callback sends nullable-checked and enum members
 * through Mend, which may call WithoutNulls for collections, and clamps the ranged numbers. Nested
 * objects are mended by their own contracts, before their owner's callback runs.
 */
using System.Collections;
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Brimvale.Common.Data;

/// <summary>
/// Holds every object that is read to what its declaration promises, so that no data class has to doubt its own fields: a member
/// without a question mark is not null, nor are the entries of such a collection, an enumeration has one of its values,
/// and a whole number with a <see cref="RangeAttribute"/> lies within it.
/// </summary>
sealed class MendingContractResolver : DefaultContractResolver
{
    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var contract = base.CreateObjectContract(objectType);
        var nullability = new NullabilityInfoContext();
        // Value types other than enums are left out, since they cannot break a promise about null;
        // a nullable enum counts among those left out.
        var members = contract.Properties.Where(property => !property.Ignored && property.Readable)
            .Select(property => (Property: property, Promise: PromiseOf(property, nullability)))
            .Where(member => member.Promise is { } promise && (promise.Type.IsEnum || !promise.Type.IsValueType))
            .ToArray();
        // The casts unbox, so the attribute's bounds and the member itself must all be int. With a
        // range of 1 to 5, a stored 9 becomes 5.
        var ranges = (
            from property in contract.Properties
            from RangeAttribute range in property.AttributeProvider?.GetAttributes(typeof(RangeAttribute), inherit: true) ?? []
            select (Value: property.ValueProvider!, Least: (int)range.Minimum, Most: (int)range.Maximum)).ToArray();

        // First, since a class's own callback reads its members.
        contract.OnDeserializedCallbacks.Insert(0, (owner, _) =>
        {
            foreach (var (property, promise) in members) Mend(owner, property, promise!, contract);
            foreach (var (value, least, most) in ranges) value.SetValue(owner, Math.Clamp((int)value.GetValue(owner)!, least, most));
        });
        return contract;
    }

    /// <summary>
    /// Looks on the declaring type, because a private member of a base class is not found through
    /// the derived one. A property without a setter gives null and so is not mended.
    /// </summary>
    static NullabilityInfo? PromiseOf(JsonProperty property, NullabilityInfoContext nullability) =>
        property.DeclaringType!.GetMember(property.UnderlyingName!, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .FirstOrDefault() switch
        {
            FieldInfo field => nullability.Create(field),
            PropertyInfo { CanWrite: true } settable => nullability.Create(settable),
            _ => null,
        };

    /// <summary>
    /// Prefers the value that a new owner would start with, then an empty one. The setter is called
    /// only for a different object; lists and tables that were cleaned in place are already where
    /// they belong.
    /// </summary>
    static void Mend(object owner, JsonProperty property, NullabilityInfo promise, JsonObjectContract contract)
    {
        var value = property.ValueProvider!.GetValue(owner);
        var mended = value == null ? promise.ReadState == NullabilityState.NotNull ? Initial() ?? Empty(promise.Type) : null
            : IsUnknown(value) ? Initial() ?? Activator.CreateInstance(promise.Type)
            : WithoutNulls(value, promise);
        if (mended != value) property.ValueProvider.SetValue(owner, mended);

        // Builds a new owner at each call, so that two mended objects never share one initial
        // list. Without a default constructor there is no initial value.
        object? Initial() => contract.DefaultCreator is { } create ? property.ValueProvider.GetValue(create()) : null;
    }

    /// <summary>
    /// A combination of flags has no name of its own, so IsDefined would reject a valid 1 | 2; such
    /// enums are exempt.
    /// </summary>
    static bool IsUnknown(object value) =>
        value is Enum && !Enum.IsDefined(value.GetType(), value) && !value.GetType().IsDefined(typeof(FlagsAttribute));

    /// <summary>
    /// Gives null for an interface or a class without a parameterless constructor, and the member
    /// then stays null.
    /// </summary>
    static object? Empty(Type type) =>
        type == typeof(string) ? ""
        : type.IsArray ? Array.CreateInstanceFromArrayType(type, 0)
        : type.GetConstructor(Type.EmptyTypes)?.Invoke(null);

    static object WithoutNulls(object value, NullabilityInfo promise)
    {
        // An array has an element type; for a generic collection the last argument is the entry,
        // which in a dictionary is the value and not the key.
        var entry = promise.ElementType ?? promise.GenericTypeArguments.LastOrDefault();
        if (entry == null || entry.Type.IsValueType || value is not IEnumerable entries) return value;

        // Inner collections come first, even if this one may hold nulls. A dictionary is walked by
        // its values, as enumerating it would give key and value pairs.
        foreach (var inner in value is IDictionary table ? table.Values : entries)
        {
            if (inner != null) WithoutNulls(inner, entry);
        }

        if (entry.ReadState != NullabilityState.NotNull) return value;

        switch (value)
        {
            // An array cannot shrink, so a shorter copy replaces it: a, null, b becomes a, b.
            case Array array when Array.IndexOf(array, null) >= 0:
                return new ArrayList(array.OfType<object>().ToList()).ToArray(entry.Type);
            case IList { IsFixedSize: false } list:
                while (list.Contains(null)) list.Remove(null);
                break;
            case IDictionary dictionary:
                // The keys are gathered before the first removal, so that the table is not changed
                // while it is being searched.
                foreach (var key in dictionary.Keys.Cast<object>().Where(key => dictionary[key] == null).ToList()) dictionary.Remove(key);
                break;
            // A set is no IList, and holds null at most once, so one removal is enough.
            case ISet<string?> names:
                names.Remove(null);
                break;
        }

        return value;
    }
}
