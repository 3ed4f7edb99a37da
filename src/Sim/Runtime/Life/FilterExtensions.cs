/*
 * Wraps frame.Each for one to four component types and leaves out entities tagged DeadObject.
 * LivingObject.SetCurrentHealth keeps that tag in step with health, so these filters need no
 * health check and also accept entities without a LivingObject, such as respawn points.
 */
namespace Cairnfall.Sim;

/// <summary>Filters that skip dead and pooled entities.</summary>
public static class FilterExtensions
{
    extension(Frame frame)
    {
        public Walk<T> FilterAlive<T>() where T : unmanaged, IComponent => frame.Each<T>().Without<DeadObject>();

        public Walk<T1, T2> FilterAlive<T1, T2>() where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent =>
            frame.Each<T1, T2>().Without<DeadObject>();

        public Walk<T1, T2, T3> FilterAlive<T1, T2, T3>()
            where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent where T3 : unmanaged, IComponent =>
            frame.Each<T1, T2, T3>().Without<DeadObject>();

        public Walk<T1, T2, T3, T4> FilterAlive<T1, T2, T3, T4>()
            where T1 : unmanaged, IComponent where T2 : unmanaged, IComponent where T3 : unmanaged, IComponent
            where T4 : unmanaged, IComponent => frame.Each<T1, T2, T3, T4>().Without<DeadObject>();
    }
}
