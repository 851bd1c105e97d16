export * from '@/core/stay';
