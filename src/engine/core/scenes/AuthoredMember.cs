/*
 * Sets one field or property through reflection; a member that isn't a field must be a property.
 */
using System.Reflection;

namespace Orrery;

/// <summary>One field or property that files can set.</summary>
internal sealed class AuthoredMember(MemberInfo member)
{
    internal Type type { get; } = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    internal void Set(object target, object? value)
    {
        // An exception from a property's setter arrives as it was thrown, without a wrapper.
        if (member is FieldInfo field) field.SetValue(target, value);
        else ((PropertyInfo)member).SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }
}
