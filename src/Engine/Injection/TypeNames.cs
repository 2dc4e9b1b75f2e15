namespace Brimvale.Engine.Injection;

static class TypeNames
{
    /// <summary>The name as source code writes it, for error messages.</summary>
    public static string ReadableName(this Type type)
    {
        var name = type.Name.Split('`')[0];
        if (type.IsGenericType) name += $"<{string.Join(", ", type.GetGenericArguments().Select(ReadableName))}>";
        return type is { IsNested: true, IsGenericParameter: false } ? $"{type.DeclaringType!.Name}.{name}" : name;
    }
}
