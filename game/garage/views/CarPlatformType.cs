namespace Quarv;

/// <summary>What the menu shows: the own cars, all others, the car in front of the menu, the car of the week, or the workshop.</summary>
public enum CarPlatformType { Garage, AllCar, Menu, TWC, WorkShop }
