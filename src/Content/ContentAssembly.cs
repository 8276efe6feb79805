using System.Reflection;

namespace Mirelo.Content;

public static class ContentAssembly
{
    public static Assembly Assembly => typeof(ContentAssembly).Assembly;
}
